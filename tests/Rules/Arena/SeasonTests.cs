/*
 * Checks which seasonal arena status a hero receives, by name or by faction, and that it ends with
 * the season. The class acts as the provider's source of season data: a test fills Configs, builds
 * the provider with this instance and a fixed clock, and then moves the clock.
 */
using Game.Arena;
using Game.Characters;
using Game.Characters.Statuses;
using Infrastructure.Clocks;
using Tests.Infrastructure;
using Tests.Players;
using Xunit;

namespace Tests.Arena;

public sealed class SeasonTests : ISeasonalStatusDataManager
{
    readonly CharacterStatusBaseData faction = new(), named = new();
    readonly FixedClock clock = new() { Now = new(2026, 5, 4, 12, 0, 0) };

    /// <summary>
    /// The accessors do nothing, so a provider can subscribe but is never told of a reload. Configs
    /// must therefore be filled before the provider is created.
    /// </summary>
    public event Action? OnConfigsReloaded { add { } remove { } }
    public IReadOnlyList<SeasonalArenaStatusConfigDTO>? Configs { get; private set; }
    public bool IsLoaded => true;

    [Fact]
    public void Who_is_named_gets_more_than_for_a_faction_and_only_while_the_season_lasts()
    {
        using var home = new Household();
        var (ansa, bram) = (home.Recruit(Household.ANSA), home.Recruit(Household.BRAM));
        var start = clock.Now.toRoundedTimestamp();
        // Ansa matches both by faction and by name, and the name must win. Bram's id is on the
        // dragon list, which must not count for him, so he gets the faction's status.
        Configs = [new() { startTime = start, endTime = start + 5000, hasHeroFaction = true, heroFaction = ansa.Faction, specificHeroIds = [ansa.BaseId], specificDragonIds = [bram.BaseId] }];
        ISeasonalArenaStatusesProvider season = new SeasonalArenaStatusesProvider(new() { heroFactionStatus = faction, specificHeroesStatus = named, specificDragonsStatus = named }, this, clock);

        Assert.Equal((named, SeasonalArenaStatusType.Specific), (season.GetStatusForCharacter(ansa), season.GetSeasonalArenaStatusType(ansa)));
        Assert.Equal((faction, SeasonalArenaStatusType.Faction), (season.GetStatusForCharacter(bram), season.GetSeasonalArenaStatusType(bram)));
        // The season lasts 5,000 milliseconds and its end is exclusive: exactly five seconds later
        // nobody has a status. Passing a time one second earlier still finds it, so the argument
        // takes precedence over the clock.
        clock.Now += TimeSpan.FromSeconds(5);
        Assert.Equal((null, null), (season.GetStatusForCharacter(ansa), season.GetSeasonalArenaStatusType(ansa)));
        Assert.Equal(named, season.GetStatusForCharacter(ansa, clock.Now.AddSeconds(-1)));
    }

    Task ISeasonalStatusDataManager.WaitUntilLoaded(CancellationToken cancellationToken) => Task.CompletedTask;
    void ISeasonalStatusDataManager.RefreshIfStale() { }
    void ISeasonalStatusDataManager.RefreshIfNoUpcomingConfig() { }
}
