/*
 * Sends each kind of garment to its drawing function, with sleeves handled separately because they
 * follow an arm rather than the torso.
 */
import type { ArmBones, Rig } from '../figure/rig';
import type { Sheet } from '../ink/paint';
import { drawSkirt, drawTrousers } from './bottoms';
import { type Garment, WAIST } from './cloth';
import { drawCoat } from './coats';
import { drawSleeve, drawTop } from './tops';

export function drawGarment(sheet: Sheet, rig: Rig, garment: Garment): string {
  switch (garment.kind) {
    case 'top':
      return drawTop(sheet, rig, garment);
    case 'skirt':
      return drawSkirt(sheet, rig, garment);
    case 'dress': {
      const { top, skirt, fabric } = garment;
      // The top ends at 544, just under the skirt's upper edge at 548, and is painted second, so
      // it covers the join. Sharing the top's ease keeps both equally wide there.
      const hem = WAIST - 4;
      return (
        drawSkirt(sheet, rig, { ...skirt, fabric }, top.ease) +
        drawTop(sheet, rig, { ...top, fabric, hem })
      );
    }
    case 'trousers':
      return drawTrousers(sheet, rig, garment, rig.build.limb);
    case 'coat':
      return drawCoat(sheet, rig, garment);
  }
}

export function drawGarmentSleeve(sheet: Sheet, arm: ArmBones, garment: Garment, thick: number) {
  if (garment.kind === 'coat') {
    // Widens a coat's sleeve with its ease: 10 gives 6.
    const over = garment.ease * 0.45 + 1.5;
    return drawSleeve(sheet, arm, garment.sleeve, garment.fabric, thick, over);
  }
  const sleeve =
    garment.kind === 'top' ? garment.sleeve : garment.kind === 'dress' ? garment.top.sleeve : null;
  return sleeve ? drawSleeve(sheet, arm, sleeve, garment.fabric, thick) : '';
}
