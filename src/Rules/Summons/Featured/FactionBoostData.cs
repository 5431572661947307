/*
 * Holds the faction that an event favours and the factor, both of which BoostedSummonUtils puts
 * into its texts.
 */
using Game.Characters;
using MemoryPack;

namespace Game.Summons.Featured;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class FactionBoostData
{
    [MemoryPackOrder(0)] public CharacterFaction boostedFaction;
    [MemoryPackOrder(1)] public float boostFactor;
}
