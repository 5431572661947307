/*
 * Builds one row of the guild boss list in a single pass when the component is created. It
 * combines the damage record, the boss's data for this difficulty and the state in the shared view
 * model, which the list view must have initialised before. Nothing here updates a finished row:
 * the list view clears its rows and creates new ones after each load. Clicks go back to the list
 * view, which decides what to do.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Campaign;
using Game.Characters;
using Game.GuildBosses.Services;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Widgets.Badges;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.GuildBosses.List;

/// A guild boss at one difficulty: his health, the player's chest, and the next action.
public sealed class GuildBossListItem : Component
{
    public const float Height = 180;
    /// <summary>
    /// Left edge and width of the column between the hero cell, which ends at 16 + 108 = 124, and
    /// the action button. The column ends at 138 + 278 = 416, and in a row of 650 the button begins
    /// at 650 - 12 - 206 = 432.
    /// </summary>
    const float Middle = 138, MiddleWidth = 278;

    [Inject] readonly GuildBossListViewModel viewModel = null!;
    [Inject] readonly IGuildBossDataManager data = null!;
    [Inject] readonly GuildBossChestFactory chests = null!;
    [Inject] readonly ICharacterFactory characters = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly SagaDifficultiesConfigObject colors = null!;

    public required GuildBossDifficulty difficulty { get; init; }
    public required GuildBossData boss { get; init; }
    public required GuildBossListView screen { get; init; }

    /// The colour of this guild boss's difficulty, which is the same as in the campaign. Slate for the lowest difficulty, which the campaign doesn't have.
    RgbColor Color => Enum.TryParse<SagaDifficulty>($"{difficulty}", out var known) ? colors.UI[known].buttonColor.ToRgbColor() : Palette.Slate;

    protected override void OnCreate()
    {
        // Before anyone has a record at this difficulty, an empty one stands in, so the row can
        // still be drawn.
        var record = data.GetCurrentBossData(viewModel.Category, viewModel.BossType, difficulty) ?? new();
        var character = characters.CreateCharacter(boss.characterId, boss.level, null, boss.rank, boss.ascend, shouldCacheStats: false);
        var total = character.MaxHealth;
        // A recorded kill counts as 0 health whatever the damage adds up to. Otherwise damage
        // beyond the maximum is cut off: 1200 against 1000 leaves 0, not -200.
        var remaining = record.didKill ? 0 : Math.Max(0, total - record.totalDamage);
        var count = viewModel.GetUncollectedRewardsCount(difficulty);
        var isOpen = viewModel.IsDifficultyUnlocked(difficulty) && viewModel.IsCycleRunning;

        // A row with chests to collect looks open even when the difficulty is locked or the cycle
        // is over, because its button still works.
        var look = isOpen || count > 0 ? RowState.Open : RowState.Locked;
        var row = this.ListRow(Height, look).Fill();
        var cell = row.HeroCell(character, width: 108).Left(x: 16, y: 0);
        cell.IsAway = remaining == 0;
        cell.Button.Clicked += () => cards.Show(character, [character], CardViewMode.PreBattlePreview);
        row.Tag(difficulty.Translate(), Color).TopLeft(196, 38, x: Middle, y: 16);
        // The cast keeps the fraction, as 500 of 2000 must give 0.25 and not 0. The lower bound of
        // 1 prevents a division by zero.
        var share = (float)remaining / Math.Max(1, total);
        // A boss who is still alive shows at least 1 percent: 0.4 percent left is raised to 1, so
        // he never reads as 0.
        row.Text(remaining == 0 ? "Guilds.Defeated" : $"{Math.Max(1, 100 * share):0}".InPercent(),
            TextStyles.Quiet(24) with { Color = TextStyles.QuietOn(look) })
            .AutoSize(13).Aligned(Align.End).TopLeft(78, 36, x: Middle + 200, y: 17);
        row.ProgressBar(BarColor.Enemy, share).TopLeft(MiddleWidth, 36, x: Middle, y: 62)
            .Text(GameConsts.GuildBoss.HpString(total, remaining), TextStyles.Bright(21)).AutoSize(13).Fill();
        if (isOpen)
        {
            // The line about the player's chest uses his own total damage, while the health bar
            // uses the record's totalDamage. It is itself a touch area that opens the rewards.
            var won = row.Child("Won").Add(new TouchArea()).TopLeft(MiddleWidth, 66, x: Middle, y: 102);
            won.Text("", TextStyles.Quiet(20)).Says(chests.GetRewardLongTextForDamage(boss, record.playerTotalDamage))
                .Wrapped().AutoSize(12).Aligned(Align.Start).Fill();
            won.Clickable().Clicked += () => screen.ShowRewards(this, total);
        }
        if (remaining == 0) row.Tag("Guilds.Defeated", Palette.Red).Left(126, 38, x: 7, y: -8).Rotated(12);

        row.IconButton("chest", Palette.Purple, iconSize: 40).TopRight(100, 62, x: -118, y: 14).Clicked += () => screen.ShowRewards(this, total);
        row.IconButton("people", Palette.Slate, iconSize: 40).TopRight(100, 62, x: -12, y: 14).Clicked += () => screen.ShowAttackers(this);
        var action = Action(row, count, isOpen).BottomRight(206, 78, x: -12, y: 14);
        if (count > 0) action.Badges().SetNumberedNotification(count);
    }

    /// <summary>
    /// Picks the button by priority: chests first, even on a locked row, then the lock, then the
    /// battle with its price. Collect and battle share one handler, since PerformAction checks the
    /// state again at the click.
    /// </summary>
    ActionButton Action(ISceneElement row, int count, bool isOpen)
    {
        if (count > 0) return WithClick(row.ActionButton("General.Collect", Palette.Yellow, textSize: 27), () => screen.PerformAction(this));
        if (!isOpen) return WithClick(row.ActionButton("", Palette.Slate, textSize: 27, "lock"), () => screen.ExplainLock(this));
        var fight = row.ActionButton("General.Battle", Palette.Yellow, textSize: 27);
        fight.Object.Add(new BossFightPriceLabel(viewModel.Category));
        return WithClick(fight, () => screen.PerformAction(this));

        static ActionButton WithClick(ActionButton button, Action onClick)
        {
            button.Clicked += onClick;
            return button;
        }
    }
}
