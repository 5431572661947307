/*
 * Checks which heroes a fusion accepts and which fusion events are on offer at a given time. The
 * tests replace the game's tables by a small set of characters, events and one season, and each
 * test gets a household of its own that starts on the day in may. Shown moves the clock, lets the
 * season and the events catch up and returns the ids on offer in their order. Tests change the
 * player's progress between such calls, because an event's instance is created and reset while the
 * offers are brought up to date.
 */
using Game.Campaign;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Fusion;
using Game.Players;
using Game.Players.Seasons;
using Game.Rewards;
using Game.StaticData;
using Infrastructure.Clocks;
using Infrastructure.Signals;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Characters.ObjectRarity;

namespace Tests.Fusion;

public sealed class FusionTests : IDisposable
{
    /// <summary>
    /// Hero and EpicDragon are Pirates, Stranger and ValorDragon are Goblins. The tests of faction
    /// and class depend on this pairing.
    /// </summary>
    const int Hero = 1, Stranger = 2, EpicDragon = 3, ValorDragon = 4;
    /// <summary>
    /// The tests count days from here. Event 12 runs from day 1 to day 3, and the season opens on
    /// the 10th of May, which is day 6, for 20 days.
    /// </summary>
    static readonly DateTime may = new(2026, 5, 4);

    /// <summary>
    /// Shared by the tests of this class, so they must change only the player's data and not these
    /// tables. Event 11 has neither a schedule nor a fixed level and is offered only through the
    /// season.
    /// </summary>
    static readonly GameStaticDataContainer content = new GameStaticDataContainer
    {
        CharactersBaseData = new(
        [
            Definition(Hero, Rare, CharacterFaction.Pirates), Definition(Stranger, Rare, CharacterFaction.Goblins),
            Definition(EpicDragon, Epic, CharacterFaction.Pirates, isDragon: true), Definition(ValorDragon, Legendary, CharacterFaction.Goblins, isDragon: true),
        ]),
    }
    .With(new GameProgressMilestonesDataObject { SeasonUnlockStage = "8-6" })
    .With(new FusionEventsObject
    {
        Events =
        [
            Event(10, fixedFrom: 10), Event(11), Event(12, schedule: new(may.AddDays(1).toTimestamp(), may.AddDays(3).toTimestamp())), Event(13, fixedFrom: 1),
        ],
    })
    .With(new SeasonConfigsContainer
    {
        Yearly = [new() { Month = 5, Day = 10, Days = 20, Season = new() { Id = "spring", DelayableFusionEventConfigs = [new(0, 11)] } }],
    });

    /// <summary>
    /// Kept apart from the household, so that a test can open a second one from a copy of what was
    /// saved.
    /// </summary>
    readonly FakeDisk disk = new();
    readonly Household home;

    public FusionTests() => home = new(disk, may, content);

    public void Dispose() => home.Dispose();

    /// The requirement asks for the last level of rank 3 and for ascension 3, or for a higher rank.
    [Theory]
    [InlineData(3, 60, 3, true)]
    [InlineData(3, 59, 3, false)]
    [InlineData(4, 61, 4, true)]
    [InlineData(4, 61, 2, false)]
    [InlineData(2, 30, 3, false)]
    public void A_requirement_asks_for_a_grown_hero(int rank, int level, int ascension, bool isMet)
    {
        var (fusions, hero) = (home.Get<IFusionManager>(), Character(Hero, rank, level, ascension));
        // The same hero is also held against a requirement for the Stranger, which must fail in
        // each row whatever his rank. Rank 4 passes with ascension 4 but not with 2, so a higher
        // rank alone isn't enough.
        Assert.Equal((isMet, false), (fusions.DoesMeetRequirement(new(Hero, 3), hero), fusions.DoesMeetRequirement(new(Stranger, 3), hero)));
    }

    [Theory]
    [InlineData(Hero, EpicDragon, true)]
    [InlineData(Stranger, EpicDragon, false)]
    [InlineData(Hero, ValorDragon, true)]
    public void A_dragon_asks_for_its_faction_and_a_legend_of_Valor_for_its_class(int heroId, int dragonId, bool isMet)
    {
        var hero = Character(heroId, rank: 1, level: 10, ascension: 1);
        // The definitions here share the class Valor. That is why Hero, a Pirate, suits the
        // legendary dragon of the Goblins, while the epic dragon of the Pirates refuses Stranger.
        Assert.Equal(isMet, home.Get<IDragonFusionManager>().DoesMeetRequirement(new() { CharacterId = dragonId }, new(Rare, 1), hero));
    }

    /// The fusions 10 and 13 are always available, 11 only in the season and 12 on certain dates. Progress from the year before doesn't count.
    [Fact]
    public void Events_come_and_go_with_level_dates_and_season()
    {
        // On day 0 the player is below level 10, event 12 hasn't begun and there is no season,
        // which leaves 13.
        Assert.Equal("13", Shown(may));
        home.Player.IncreaseLevelTo(10);
        Assert.Equal("13 10", Shown(may));
        Assert.Equal("12 13 10", Shown(may.AddDays(2)));
        Assert.Equal("13 10", Shown(may.AddDays(4)));
        // The season is tied to this stage. Day 10 lies inside its dates, and with the stage
        // completed, event 11 joins the others.
        home.Player.data.GetSagaProgressData(SagaDifficulty.Normal).GetStageProgress("8-6").MarkAsCompleted(StageStars.OneStar);
        Assert.Equal("11 13 10", Shown(may.AddDays(10)));
        // One completion takes event 11 off the list for the rest of this season. A year later it
        // is offered again.
        home.Player.data.FusionEventInstances.Find(instance => instance.eventId == 11)!.timesCompleted = 1;
        Assert.Equal("13 10", Shown(may.AddDays(11)));
        Assert.Equal("11 13 10", Shown(may.AddYears(1).AddDays(10)));
    }

    [Fact]
    public void What_was_done_in_a_season_stays_done_when_the_game_is_started_again()
    {
        home.Recruit(Hero);                                       // a save without heroes would be replaced by a new game
        home.Player.data.GetSagaProgressData(SagaDifficulty.Normal).GetStageProgress("8-6").MarkAsCompleted(StageStars.OneStar);
        Assert.Equal("11 13", Shown(may.AddDays(10)));
        home.Player.data.FusionEventInstances.Find(instance => instance.eventId == 11)!.timesCompleted = 1;
        home.Saves.Save();

        // Day 11 is still in the same season, so the reopened game must keep the completion and
        // not start the event anew. If the instance were gone, null would be compared with 1 and
        // the test would fail.
        using var later = new Household(disk.Copy(), may.AddDays(11), content);
        Assert.Equal(1, later.Player.data.FusionEventInstances.Find(instance => instance.eventId == 11)?.timesCompleted);
    }

    [Fact]
    public void Steps_still_count_when_only_a_guessed_time_has_ended_their_season()
    {
        home.Player.data.GetSagaProgressData(SagaDifficulty.Normal).GetStageProgress("8-6").MarkAsCompleted(StageStars.OneStar);
        Assert.Equal("11 13", Shown(may.AddDays(10)));
        home.Player.data.FusionEventInstances.Find(instance => instance.eventId == 11)!.timesSubFusionsCompleted = 2;
        // Marks the time from day 11 on as guessed. Day 40 is past the season, so the event
        // disappears from the list, but its two steps must not be cleared on the strength of that
        // guess.
        home.Clock.GuessedSince = may.AddDays(11);
        Assert.Equal("13", Shown(may.AddDays(40)));
        home.Clock.GuessedSince = null;
        // With the time known again it is only day 12. The season still runs, and the event
        // returns with its progress.
        Assert.Equal("11 13", Shown(may.AddDays(12)));
        Assert.Equal(2, home.Player.data.FusionEventInstances.Find(instance => instance.eventId == 11)!.timesSubFusionsCompleted);
    }

    /// <summary>
    /// Leaves the clock at the given time, and later steps of a test go on from there.
    /// </summary>
    string Shown(DateTime now)
    {
        home.Clock.Now = now;
        // The season is brought up to date before the signal is fired, so that the events are
        // chosen with the season of the new day. The signal goes out even if no level was gained.
        home.Get<ISeasonManager>().Refresh();
        home.Get<IProjectContextSignalBus>().TryFire(new LocalPlayerLeveledUpSignal());
        List<FusionEventInstance> events = [];
        home.Get<IFusionManager>().PopulateTavernFusionEventsByOrder(events);
        return string.Join(' ', events.Select(instance => instance.eventId));
    }

    ICharacter Character(int id, int rank, int level, int ascension) =>
        home.Get<ICharacterFactory>().CreateCharacter(id, level, null, rank, ascension, shouldCacheStats: false);

    /// <summary>
    /// A positive fixedFrom makes the event a fixed one from that player level on. With 0 it
    /// depends on its schedule or on a season.
    /// </summary>
    static FusionEventConfig Event(int id, int fixedFrom = 0, FusionEventSchedule schedule = default) => new()
    {
        Id = id,
        IsFixedEvent = fixedFrom > 0,
        UnlockAtPlayerLevel = fixedFrom,
        Schedule = schedule,
        Primary = new() { Reward = PlayerReward.PlayerRewardHero(Hero), Requirements = [new(Stranger, 1)] },
    };

    static CharacterBaseData Definition(int id, ObjectRarity rarity, CharacterFaction faction, bool isDragon = false) => new()
    {
        id = id,
        charValue = rarity,
        faction = faction,
        type = isDragon ? CharacterTypes.CharacterTypeDragon : CharacterTypes.CharacterTypeHero,
        classId = CharacterClasses.Valor,
        displayName = $"{id}",
        CharClass = "guest",
        characterAbilities = [new() { Id = "strike" }],
        characterTraits = [],
        AutomationSchemaData = new(),
    };
}
