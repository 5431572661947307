/*
 * Checks what opens a feature, which text a lock shows and what is announced when it opens. The
 * tests share a household on real content, built anew for each test. They change the player's data
 * directly, without playing, and one of them also sends old heroes through the data migrations.
 */
using Game.Campaign;
using Game.Migrations;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Campaign.UnlockItemType;

namespace Tests.Campaign;

public sealed class UnlockTests : IDisposable
{
    readonly Household home = new(new FakeDisk(), content: RealContent.Tables);

    IUnlockConditionsManager Unlocks => home.Get<IUnlockConditionsManager>();

    public void Dispose() => home.Dispose();

    [Fact]
    public void A_lock_says_what_opens_it()
    {
        Assert.Equal("Unlocks at\nPlayer level 10", Unlocks.LockedFeatureTooltipText(MultiBattle, isMultiline: true));
        Assert.Equal("<color=#FCC20CFF>Altar</color>\nWin stage 1-8 first", Unlocks.LockedFeatureTooltipText(RankUpAltar, "Altar"));
        Assert.Equal("After Stage 2-4", Unlocks.LockedTooltipText("CampaignStage-E02-S04", isShortFormat: true, prefix: "After"));
        Assert.Equal("Unlocks at Castle level 5", Unlocks.LockedFeatureTooltipText(Guilds));

        home.Player.data.EmpireData.castles.Clear();
        home.Player.data.EmpireData.castles["castle"] = new() { level = 5 };
        // Guilds have two conditions, and the text names the one still unmet. With the castle at
        // level 5 the hall comes next, and the feature stays locked until it stands.
        Assert.Equal(("Build Guild Hall first", false), (Unlocks.LockedFeatureTooltipText(Guilds), Unlocks.IsUnlocked(Guilds)));
        home.Player.data.EmpireData.guildHalls["hall"] = new() { level = 1 };
        Assert.True(Unlocks.IsUnlocked(Guilds));
    }

    [Fact]
    public void The_altar_opens_without_a_popup_and_each_difficulty_opens_the_next()
    {
        var (altar, last) = (Unlocks.UnlockStageId(RankUpAltar)!, Unlocks.UnlockStageId(SagaDifficulty2)!);

        Assert.Equal([RankUpAltar], Unlocks.UnlockedFeatureTypes(altar, SagaDifficulty.Normal));
        Assert.Empty(Unlocks.GetFeatureUnlockedPopupType(altar, SagaDifficulty.Normal));
        // The stage that opens the second difficulty when won on Normal opens the third when won
        // on Hard, so the difficulty has to be passed along with the stage.
        Assert.Equal([SagaDifficulty3], Unlocks.GetFeatureUnlockedPopupType(last, SagaDifficulty.Hard));
    }

    [Fact]
    public void A_save_from_the_days_of_short_ranks_keeps_its_ranks()
    {
        var save = home.Player.savedData!;
        save.playerData.characters.AddRange([new(Household.ANSA, 24, 3, 0), new(Household.ANSA, 14, 2, 0)]);
        // Marks the save as one step before this migration, so that it is still due.
        save.playerData.latestMigration = MigrationId.RaiseCharactersToTheirRanks - 1;

        Assert.True(save.PerformDataMigrationsIfNeeded());

        // Level 24 is below the lowest level of rank 3 and rises to 31. Level 14 is enough for
        // rank 2 and stays.
        Assert.Equal([(3, 31), (2, 14)], save.playerData.characters.Select(hero => (hero.rank, hero.level)));
    }
}
