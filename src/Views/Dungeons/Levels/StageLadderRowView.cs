/*
 * Draws one row of a stage list from an IStageLadderRow. Init clears the object and builds the
 * whole row anew, so a row that is used again keeps nothing from its last stage, and a changed
 * stage shows only after another call. The state decides the right side: locked rows get a lock
 * and explain themselves, the others a battle button or a tick. What the loot area holds is left
 * to the caller.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Screens.Tooltips;
using Infrastructure.Wiring;

namespace Game.Dungeons.Levels;

/// A stage in a list: its enemy, its rewards and a battle button. The torch is lit if the stage is unlocked.
public sealed class StageLadderRowView : Component
{
    public const float Width = 672, Height = 196;
    /// <summary>
    /// Middle is the left edge of title, gear and loot; Side is the width of the prizes and the
    /// button on the right.
    /// </summary>
    const float Middle = 196, Side = 182;

    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly CharacterCardOpener cards = null!;

    public static TemplateInstantiator<StageLadderRowView> Template { get; } = new(root => root.Top(Width, Height).Add(new StageLadderRowView()));

    /// Shows a stage. showLoot adds its rewards between enemy and button. flaresUp animates the torch that marks an unlocked stage. whenLocked replaces the
    /// explanation that a click on a locked stage shows.
    public void Init(IStageLadderRow row, Action onEnter, Action<SceneObject>? showLoot = null, bool flaresUp = false, Action? whenLocked = null)
    {
        var panel = Object.Clear().DarkPanel().Fill();
        panel.Object.Name = row.Title;
        if (!row.IsLocked) ShowTorch(panel, flaresUp);
        ShowEnemy(panel, row);
        panel.Text(row.Title, TextStyles.Title(33)).Aligned(Align.Start).AutoSize(22).TopLeft(280, 44, x: Middle, y: 10);
        if (row.ArtifactRewardsDisplayText is not null) ShowGear(panel, row);
        showLoot?.Invoke(panel.Child("Loot").BottomLeft(290, 90, x: Middle, y: 12));
        // The prizes share the top right corner with the status text, which ShowBattleButton
        // writes for completed stages only.
        if (!row.IsCompleted && row.FirstTimeOnlyRewards.Count > 0) ShowFirstPrize(panel, row);
        if (row.IsLocked) ShowLock(panel, row, whenLocked);
        else ShowBattleButton(panel, row, onEnter);
    }

    static void ShowTorch(SpriteGraphic panel, bool flaresUp)
    {
        var place = panel.Child("Torch").Left(44, Height);
        place.Paint(new Glow(Palette.Yellow, .45f)).Center(190, 190, y: 14);
        var torch = place.Prop("torch", zoom: .62f).Move(y: 88);
        if (flaresUp) torch.Pops();
    }

    void ShowEnemy(SpriteGraphic panel, IStageLadderRow row)
    {
        var enemy = panel.HeroCell(row.MainEnemy, width: 126).Left(x: 52);
        enemy.IsAway = row.IsLocked;
        // The enemy's card can be opened on locked rows too.
        enemy.Button.Clicked += () => cards.Show(row.MainEnemy, [row.MainEnemy], CardViewMode.PreBattlePreview);
    }

    void ShowGear(SpriteGraphic panel, IStageLadderRow row)
    {
        // The explanation is made at the click: the row's own tooltip if it has one, otherwise one
        // from the ranks and the possible sets.
        Amount("star", row.ArtifactRewardsDisplayText!, x: 0, () => row.ArtifactSetTooltip
            ?? ArtifactTooltips.CreateTooltipPossibleSets(row.ArtifactRewardsDisplayText!, row.PossibleArtifactSets, row.IsForAccessories));
        if (row.ArtifactSubModifiersDisplayText is { Length: > 0 } hammers) Amount("hammers", hammers, x: 140, ArtifactTooltips.ForHammers);

        void Amount(string icon, string text, float x, Func<InfoTooltipProperties> explain)
        {
            // The loot area covers 94 to 184 of the row's 196 units (196 - 12 - 90 = 94). The
            // dungeon list fills it with icons for accessories, so their chips go above it at 54,
            // where the title ends (10 + 44). For artifacts it stays empty, and the chips take its
            // place at 92.
            var chip = panel.Chip(icon, text).TopLeft(x: Middle + x, y: row.IsForAccessories ? 54 : 92);
            chip.Clickable().Clicked += () => tooltips.ShowTooltipUsingPayload(new(chip.Object, explain()));
        }
    }

    /// Shows that a stage is locked. A click anywhere on its row explains why.
    void ShowLock(SpriteGraphic panel, IStageLadderRow row, Action? whenTapped)
    {
        var iconGraphic = panel.Icon("lock", 62).BottomRight(x: -76, y: 18);
        panel.Clickable().Clicked += whenTapped ?? (() => tooltips.ShowTooltipUsingPayload(new(iconGraphic.Object,
            new() { Description = row.LockedTooltipText })));
    }

    static void ShowFirstPrize(SpriteGraphic panel, IStageLadderRow row)
    {
        panel.Text("General.FirstTime", TextStyles.Bright(18)).AutoSize(13).TopRight(Side, 24, x: -16, y: 8);
        panel.SimpleRewards().TopRight(Side, 84, x: -16, y: 30).LoadRewards(row.FirstTimeOnlyRewards);
    }

    /// Shows the battle button. It is yellow if the stage isn't completed yet.
    static void ShowBattleButton(SpriteGraphic panel, IStageLadderRow row, Action onEnter)
    {
        if (row.IsCompleted)
            panel.Text(row.StateStatusText, TextStyles.Bright(21) with { Color = Palette.Yellow }).AutoSize(15).TopRight(Side, 30, x: -16, y: 20);
        // Locked rows don't get here, so in the dungeon list this is a completed level of a
        // category without replays: a tick takes the place of the button.
        if (!row.IsPlayable) panel.Icon("tick", 70).BottomRight(x: -72, y: 22);
        else panel.ActionButton("General.Battle", row.IsCompleted ? Palette.Blue : Palette.Yellow, textSize: 27, row.PriceIcon, row.PriceText)
            .AsDefault(!row.IsCompleted).BottomRight(Side, 72, x: -16, y: 14).Clicked += onEnter;
    }
}
