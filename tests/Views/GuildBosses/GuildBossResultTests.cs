/*
 * Checks two things about the result of a guild boss battle: that its labels don't overlap on
 * narrow and wide screens, and that its chest lists only sets it can hold. Both tests present a
 * made-up victory with no battle fought, each in a game of its own.
 */
using Engine;
using Game.Characters;
using Game.Completion.Results;
using Game.GuildBosses;
using Game.GuildBosses.List;
using Game.GuildBosses.Services;
using Game.Rewards.Chances;
using Game.StaticData;
using Infrastructure.Signals;
using Tests.Completion;
using Tests.Guilds;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.GuildBosses;

public sealed class GuildBossResultTests
{
    /// <summary>
    /// The aspects are width to height, from a slim phone at .45 to a tablet at .75.
    /// </summary>
    [Theory]
    [InlineData(.45f)]
    [InlineData(.56f)]
    [InlineData(.75f)]
    public void What_the_damage_wins_stands_clear_of_the_buttons(float aspect)
    {
        using var started = new StartedGame(aspect, GrownPlayer.Disk(30));
        var game = started.Game;
        game.Host.Run(() => Task.FromResult(started.Player));
        Sample.OpenKingdom(game);
        // The lower text has two lines, so the label takes more height and would touch its
        // neighbours sooner.
        game.Present(game.Victory() with { CenteredContentTopLabelText = "133.9K", CenteredContentBottomLabelText = "V\nVI" });
        game.Host.Run(seconds: 1);

        var result = game.Shown<CompletionScreenView>()!;
        var (damage, words, button) = (result.centeredContentTopLabel.Object.Bounds, result.centeredContentBottomLabel.Object.Bounds, result.battleStatsButton.Object.Bounds);
        // Y grows upwards. The words must begin at or above the top of the button, and by the next
        // line end at or below the bottom of the damage.
        Assert.InRange(words.Min.Y, button.Max.Y, words.Max.Y);
        Assert.InRange(words.Max.Y, words.Min.Y, damage.Min.Y);
        Assert.Empty(game.Host.Errors);
    }

    /// A weekly boss has sets for all factions, but his chest contains only those of the week's group.
    [Fact]
    public void The_chest_that_a_rider_leaves_lists_only_sets_that_it_can_hold()
    {
        const GuildBossCategory weekly = GuildBossCategory.WeeklyGuildBoss;
        using var started = new StartedGame(disk: GrownPlayer.Disk(30));
        var game = started.Game;
        Sample.OpenKingdom(game);
        game.GoOnline();
        game.JoinAny();
        game.Show(weekly);
        game.Await<GuildBossListItem>();
        var (bosses, shown) = (started.Get<IGuildBossDataManager>(), new List<ChanceReward>());
        var (cycle, group) = (bosses.GetCurrentCycleData(weekly)!, bosses.GetCurrentCycleData(weekly)!.Group!.Value);
        // Records damage for this player and cycle before the result is shown, to match the 1M on
        // its label.
        bosses.UpdateBossData(weekly, cycle.id!, cycle.bossType, GuildBossDifficulty.Easy, playerTotalDamage: 1_000_000);
        // Subscribes before the tap, or the signal would be missed. Single later also proves that
        // the tap asked for just one dialog.
        started.Get<IProjectContextSignalBus>().Subscribe<ShowChanceRewardDialogSignal>(signal => shown.Add(signal.Reward));

        // The stage is made with the group of the current cycle, which is what limits the sets in
        // the chest.
        game.Present(game.Victory() with
        {
            CenteredContentTopLabelText = "1M",
            Battle = new(started.Player.Party, [])
            {
                StageData = started.Get<GuildBossStageFactory>().Make(weekly, cycle.bossType, GuildBossDifficulty.Easy, group),
                guildBossCategory = weekly,
                guildBossType = cycle.bossType,
                guildBossDifficulty = GuildBossDifficulty.Easy,
            },
        }).Settled().Tap("IconPicture");

        var sets = shown.Single().ArtifactRewardMutationData!.possibleSetIds.Select(set => DataLoader.GetArtifactSetDataById(set.Value)!);
        // OfType drops sets without a faction. The factions of the others are reduced to their
        // groups, and only this week's may remain: a single set of another group would add a
        // second entry.
        Assert.Equal([group], sets.Select(set => set.Faction).OfType<CharacterFaction>().Select(faction => faction.ToFactionGroup()).Distinct());
    }
}
