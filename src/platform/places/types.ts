/** A street address that may be the one that is being typed. As Google Places sends it, like all here. */
export type Suggestion = {
  readonly place_id: string;
  readonly description: string;
};

export type AddressComponent = {
  readonly long_name: string;
  readonly short_name: string;
  /** What the component is, the most exact kind first: "street_number", "route", "postal_code". */
  readonly types: readonly string[];
};

export type PlaceDetails = { readonly address_components?: readonly AddressComponent[] };

/** Street addresses in the United States, in English. */
export type Places = {
  suggest(input: string): Promise<readonly Suggestion[]>;
  fetchDetails(suggestion: Suggestion): Promise<PlaceDetails>;
};
