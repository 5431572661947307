/*
 * Lists the looks of dragon summons, for which DragonSummonBackgrounds.Get supplies the images.
 * Append new members, since the numbers follow from the order.
 */
namespace Game.Summons;

public enum DragonSummonBackgroundType
{
    Common,
    Featured,
    Halloween,
    Christmas,
    Ice,
    Easter,
    MothersMay,
    SolarTower,
    Oasis,
    TaintedFall,
    Christmas2026,
}
