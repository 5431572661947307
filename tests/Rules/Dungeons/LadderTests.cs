/*
 * Tests how dungeon battles change progress, records, rewards and tickets, and whether the stages
 * themselves are in order. Battles are finished in two ways: the local function Win reports a
 * level directly to the progress manager, while End hands a made-up battle to the output handler,
 * which also pays the player. xUnit creates the class anew for each test case, so no progress is
 * carried from one to the next.
 */
using Game.Battles;
using Game.Characters;
using Game.Dungeons;
using Game.Missions;
using Game.Players;
using Game.Rewards.Items;
using Game.Stages;
using Game.Stages.Earnings;
using Tests.Infrastructure;
using Tests.Players;
using Xunit;
using static Game.Campaign.SagaDifficulty;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Tests.Dungeons;

public sealed class LadderTests : IDisposable
{
    readonly Household home = GrownPlayer.AtHome(1);

    public LadderTests()
    {
        // A grown player may have completed levels already. Without this, a first victory would
        // not count as the first, and the levels expected below would be wrong.
        foreach (var type in Enum.GetValues<RovuvodeType>()) home.Player.data.rovuvodeProgressData.Forget(type);
    }

    IRovuvodeProgressManager Progress => home.Get<IRovuvodeProgressManager>();

    public void Dispose() => home.Dispose();

    [Fact]
    public void The_end_of_a_ladder_opens_the_next_difficulty_and_a_quick_battle_sets_no_record()
    {
        var last = home.Get<IRovuvodeDefinitionProvider>().GetByType(RovuvodeType.Artifacts2).StagesCount - 1;
        for (var level = 0; level < last; level++) Win(level);
        Assert.False(Progress.IsDifficultyUnlocked(RovuvodeType.Artifacts2, Hard));
        Win(last);
        Win(last, turns: 3, isQuick: true);
        // Winning the lowest level again must not lower the highest one unlocked.
        Win(0);

        var progress = Progress.GetRovuvodeProgress(RovuvodeType.Artifacts2, Normal);
        // The last level was won twice, once by quick battle. That one needed only 3 turns, yet
        // the record stays at 8.
        Assert.Equal((true, last + 1, 2, 1, 8), (Progress.IsDifficultyUnlocked(RovuvodeType.Artifacts2, Hard), progress.maxUnlockedLevel,
            progress.GetTimesCompleted(last), progress.GetTimesCompletedUsingAutoBattle(last), progress.GetTopCompletionStats(last).turnsTaken));

        // One flag stands for both auto and quick battle, which is why the quick victory is
        // expected in the count of auto battles.
        void Win(int level, int turns = 8, bool isQuick = false) =>
            Progress.CompleteRovuvodeLevel(RovuvodeType.Artifacts2, level, new(turns, timeTaken: 60_000), didUseAutoBattle: isQuick, Normal, isQuick);
    }

    /// <summary>
    /// Only the types found for the mission are sorted, so GetTypes must already return its own in
    /// ascending order.
    /// </summary>
    [Fact]
    public void A_tournament_is_held_in_all_dungeons_that_name_it() =>
        Assert.Equal(RovuvodeCategory.DragonFood.GetTypes(), home.Get<IRovuvodeDefinitionModelProvider>().MissionTypeToRovuvodeTypes[MissionType.BoarHuntersTournament].Order());

    [Fact]
    public void A_dungeon_has_nothing_for_a_blitz_and_says_so()
    {
        using var reports = new Reports();
        var stage = home.Get<IRovuvodeDefinitionProvider>().GetByType(RovuvodeType.Force).Stages[0];
        // The list must be empty but not null, and asking for a blitz reward must leave exactly
        // one message in the reports.
        Assert.Empty(home.Get<IBattleStageRewardsCalculator<RovuvodeStageData>>().GetPossibleRewards(stage, isFirstTime: false, Normal, isBlitzRewardAvailable: true).Blitz!);
        Assert.Single(reports.Messages);
    }

    [Fact]
    public void The_enemies_of_a_dungeon_never_become_weaker_on_the_way_up()
    {
        foreach (var dungeon in home.Get<IRovuvodeDefinitionProvider>().GetAll())
        {
            // The levels of all difficulties form one row, so the first stage of a difficulty may
            // not be below the last stage of the one before. Equal neighbours are allowed: 1 2 2 5
            // passes, 1 3 2 fails.
            var levels = dungeon.Type.ToCategory().Difficulties
                .SelectMany(difficulty => dungeon.Stages.Select(stage => stage.EnemyDefinition(difficulty).Level)).ToList();
            Assert.True(levels.SequenceEqual(levels.Order()), $"{dungeon.Type}: {string.Join(' ', levels)}");
        }
    }

    [Fact]
    public void The_first_victory_pays_more_and_a_later_one_not_again()
    {
        var diamonds = home.Player.diamonds;
        End(RovuvodeType.Faith, BattleInfoResult.Victory);
        var first = home.Player.diamonds - diamonds;
        End(RovuvodeType.Faith, BattleInfoResult.Victory);
        Assert.True(first > 0);
        Assert.Equal(diamonds + first, home.Player.diamonds);
        // Both victories were on the first level, so progress stands at 1 and not at 2.
        Assert.Equal(1, Progress.GetRovuvodeLevel(RovuvodeType.Faith, Normal));
    }

    [Fact]
    public void A_lost_portal_still_pays_for_the_waves_that_were_beaten()
    {
        var tomes = Tomes;
        // A defeat without a beaten wave is the counter-check: it must pay nothing, so the tomes
        // gained later come from the two waves.
        End(RovuvodeType.PinkPhantom, BattleInfoResult.Defeat);
        Assert.Equal(tomes, Tomes);
        End(RovuvodeType.PinkPhantom, BattleInfoResult.Defeat, wavesCleared: 2);
        Assert.True(Tomes > tomes);
        Assert.Equal(0, Progress.GetRovuvodeLevel(RovuvodeType.PinkPhantom, Normal));
    }

    [Theory]
    [InlineData(BattleInfoResult.Victory, 4)]
    [InlineData(BattleInfoResult.Defeat, 5)]
    [InlineData(BattleInfoResult.BackendError, 5)]
    public void Only_a_victory_over_the_boss_of_the_season_takes_a_ticket(BattleInfoResult result, int left)
    {
        // Fills up to five whatever the player already holds: with 2 tickets, 3 are added.
        home.Player.AddItemToInventory(PurchaseableItemTypes.SeasonalBossBattleCurrency, ITEM_ID_SEASONAL_BOSS_CURRENCY, 5 - Tickets);
        End(RovuvodeType.HalloweenBoss, result);
        Assert.Equal(left, Tickets);
    }

    int Tickets => ((IPlayer)home.Player).itemAmount(PurchaseableItemTypes.SeasonalBossBattleCurrency, ITEM_ID_SEASONAL_BOSS_CURRENCY);
    /// <summary>
    /// Added up over all character classes, so it does not matter for which class the tomes are
    /// paid.
    /// </summary>
    int Tomes => CharacterClassesExtensions.VALUES.Sum(of => ((IPlayer)home.Player).itemAmount(PurchaseableItemTypes.XpTome, XpTomeItemIdForCharacterClass(of)));

    /// Ends a battle on the first level without simulating it.
    void End(RovuvodeType type, BattleInfoResult result, int wavesCleared = 0)
    {
        var stage = home.Get<IRovuvodeDefinitionProvider>().GetByType(type).Stages[0];
        // The handler learns of beaten waves only through their turn indexes, so the number of
        // waves is translated with the wave table of the stage. The enemy side can stay empty
        // because nothing is fought.
        var battle = new BattleInfo([.. home.Player.AllCharacters.Take(3)], [])
        {
            StageData = stage,
            localPlayer = home.Player,
            completionStats = new(turnsTaken: 7, timeTaken: 60_000),
            SummonTurnsCleared = [.. home.Get<IRovuvodeDefinitionProvider>().GetWaveConfigForStage(stage, wavesCleared).Select(wave => wave.TurnIndex)],
        };
        home.Get<RovuvodeBattleOutputHandler>().HandleBattleEvent(result, battle);
    }
}
