/*
 * Holds the battle costs and, for each energy type, the caps, starting amount, regeneration time
 * and refill terms. The values here are defaults that can be replaced only during initialization.
 * EnergyManagerProvider fetches a type's settings through GetForType when it creates that type's
 * manager.
 */
using static Game.Players.Energy.IPlayerEnergyManager;

namespace Game.Players.Energy;

public sealed record EnergyConfiguration
{
    public int ruzoriBattleEnergyCost { get; init; } = 1;
    public int towersArenaBattleEnergyCost { get; init; } = 1;
    public int guildBossEnergyCost { get; init; } = 1;

    /// <summary>
    /// EnergyManagerProvider takes the PVE cap from the player's level, so baseCap and
    /// maxPossibleCap don't enter into that calculation. The starting energy may lie far above the
    /// cap.
    /// </summary>
    public EnergyTypeConfiguration pve { get; init; } = new()
    {
        baseCap = 60,
        maxPossibleCap = 220,
        startingEnergy = 1000,
        secondsToGain = 180,
        popup = new(120, 5, true),
        maxRefillsPerDay = int.MaxValue,
        refillRepeatedMultiplier = [4, 7, 10, 15, 20, 20, 30, 30, 40, 40],
        watchAdEnergyGain = 50,
    };

    /// <summary>
    /// Like the four types below, this one leaves maxPossibleCap at 0, so its cap can grow without
    /// limit: an explicitCapDelta of 5 gives 15.
    /// </summary>
    public EnergyTypeConfiguration ruzoriArena { get; init; } = new() { baseCap = 10, startingEnergy = 10, secondsToGain = 3600, popup = new(10, 25) };
    public EnergyTypeConfiguration towersArena { get; init; } = new() { baseCap = 10, startingEnergy = 10, secondsToGain = 3600, popup = new(10, 40) };
    public EnergyTypeConfiguration guild { get; init; } = new() { baseCap = 2, startingEnergy = 2, secondsToGain = 21600, popup = new(1, 100) };
    public EnergyTypeConfiguration guildWeeklyRaid { get; init; } = new() { baseCap = 2, startingEnergy = 2, secondsToGain = 43200, popup = new(1, 100) };
    public EnergyTypeConfiguration phantom { get; init; } = new() { baseCap = 4, startingEnergy = 4, secondsToGain = 21600, popup = new(1, 100) };

    /// <summary>
    /// Because of canOverrideMaxCap, the cap may pass 20: an explicitCapDelta of 15 gives 25.
    /// </summary>
    public EnergyTypeConfiguration train { get; init; } = new()
    {
        baseCap = 10,
        maxPossibleCap = 20,
        canOverrideMaxCap = true,
        startingEnergy = 10,
        secondsToGain = 600,
        popup = new(10, 1),
        maxRefillsPerDay = 9999,
        refillRepeatedMultiplier = [10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20],
    };

    /// <summary>
    /// A new energy type needs a case here, or creating its manager throws.
    /// </summary>
    public EnergyTypeConfiguration GetForType(EnergyType type) => type switch
    {
        EnergyType.PVE => pve,
        EnergyType.Train => train,
        EnergyType.RuzOriArena => ruzoriArena,
        EnergyType.Guild => guild,
        EnergyType.PhantomCrystal => phantom,
        EnergyType.GuildWeeklyRaid => guildWeeklyRaid,
        EnergyType.TowersArena => towersArena,
        _ => throw new ArgumentOutOfRangeException(nameof(type), $"Unsupported energy type {type}"),
    };
}
