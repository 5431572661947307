using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Characters;
using Game.GuildBosses.Services;
using Game.Kit;
using Game.Players.Energy;
using Game.StaticData.Icons;
using Game.Widgets.Badges;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.GuildBosses.List;

/// The boss at one difficulty: what is left of him, and what the player does next.
public sealed class GuildBossListItem : Component
{
    public const float Height = 168;

    [Inject] readonly GuildBossListViewModel viewModel = null!;
    [Inject] readonly IGuildBossDataManager data = null!;
    [Inject] readonly GuildBossChests chests = null!;
    [Inject] readonly GuildBossesDataObject bosses = null!;
    [Inject] readonly EnergyConfiguration energy = null!;
    [Inject] readonly ICharacterFactory characters = null!;

    public required GuildBossDifficulty difficulty { get; init; }
    public required GuildBossData boss { get; init; }
    public required GuildBossListView screen { get; init; }

    protected override void OnCreate()
    {
        var record = data.GetCurrentBossData(viewModel.Category, viewModel.BossType, difficulty) ?? new();
        var total = characters.CreateCharacter(boss.characterId, boss.level, null, boss.rank, boss.ascend, shouldCacheStats: false).MaxHealth;
        var remaining = record.didKill ? 0 : Math.Max(0, total - record.totalDamage);
        var count = viewModel.GetUncollectedRewardsCount(difficulty);
        var isOpen = viewModel.IsDifficultyUnlocked(difficulty) && viewModel.IsCycleRunning;

        var row = this.ListRow(Height, isOpen || count > 0 ? RowState.Open : RowState.Locked).Fill();
        row.Text(difficulty.Translate(), Letters.Strong(30)).Aligned(Align.Start).AutoSize(18).TopLeft(230, 40, x: 22, y: 12);
        var share = (float)remaining / Math.Max(1, total);
        var bar = row.ProgressBar(BarColor.Enemy, share).TopLeft(390, 38, x: 20, y: 56);
        bar.Text(remaining == 0 ? "Guilds.Defeated".Translate() : GameConsts.GuildBoss.HpString(total, remaining), Letters.Bright(21)).AutoSize(14).Fill();
        if (remaining > 0) row.Text($"{Math.Max(1, 100 * share):0}%", Letters.Quiet(24)).Aligned(Align.End).TopLeft(120, 36, x: 290, y: 14);
        if (isOpen) row.Text("", Letters.Quiet(20)).Says(chests.RewardLongText(boss, record.playerTotalDamage)).Wrapped().AutoSize(13).Aligned(Align.Start).BottomLeft(390, 56, x: 22, y: 10);

        row.IconButton("chest", Palette.Purple, iconSize: 40).TopRight(62, 58, x: -146, y: 12).Clicked += () => screen.ShowRewards(this, total);
        row.IconButton("people", Palette.Slate, iconSize: 40).TopRight(62, 58, x: -80, y: 12).Clicked += () => screen.ShowAttackers(this);
        var action = Action(row, count, isOpen).BottomRight(214, 74, x: -12, y: 12);
        if (count > 0) action.Badges().SetNumberedNotification(count);
    }

    ActionButton Action(IPlaced row, int count, bool isOpen)
    {
        if (count > 0) return Pressed(row.ActionButton("General.Collect", Palette.Yellow, textSize: 27), () => screen.PerformAction(this));
        if (!isOpen) return Pressed(row.ActionButton("", Palette.Slate, textSize: 27, "lock"), () => screen.ExplainLock(this));
        return Pressed(row.ActionButton("General.Battle", Palette.Green, textSize: 27, BattleCurrencySpriteIcons.GetBattleCurrencySprite(bosses.categoryData[viewModel.Category]!.battleCurrencyType),
            energy.guildBossEnergyCost.ToGameString()), () => screen.PerformAction(this));

        static ActionButton Pressed(ActionButton button, Action onClick)
        {
            button.Clicked += onClick;
            return button;
        }
    }
}
