/*
 * Saves the player's progress in one arena cycle, including its battles, which are kept by id.
 * TowersArenaSaveData holds one of these for each cycle it knows.
 */
using MemoryPack;

namespace Game.TowersArena;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class TowersArenaCycleSDO
{
    [MemoryPackOrder(0)] public int trophies;
    /// <summary>
    /// The getter replaces null with an empty dictionary, so readers needn't check even if the
    /// saved data had none.
    /// </summary>
    [MemoryPackOrder(1)] public Dictionary<long, TowersArenaPotentialBattleSDO> potentialBattles { get => field ??= []; set; }
    [MemoryPackOrder(2)] public List<long> battleIds { get => field ??= []; set; }
    [MemoryPackOrder(3)] public long nextPotentialBattleId;
    [MemoryPackOrder(4)] public int victories;
    [MemoryPackOrder(5)] public int losses;
    /// <summary>
    /// Order 6 is not in use here. Saved members are matched by these numbers, so each must stay
    /// with its field.
    /// </summary>
    [MemoryPackOrder(7)] public int activeClass = -1;
    /// <summary>
    /// Starts at -1 to differ from the first index, 0.
    /// </summary>
    [MemoryPackOrder(8)] public int currentDayIndex = -1;
    [MemoryPackOrder(9)] public int currentDayVictories;
}
