export async function readAnswer<Answer>(answer: Response): Promise<Answer> {
  if (!answer.ok) {
    throw new Error(`Places answered ${answer.status}`);
  }
  return answer.json();
}
