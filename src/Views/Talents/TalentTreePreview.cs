/*
 * Summarizes a hero's talent tree in one list row: a title with a counter, a strip of small slots
 * with one per tier, and a button to the full tree. Build creates a fixed number of slots once,
 * and LoadTalentTree reuses them for each hero, hiding the surplus. Taps are handled from the tree
 * loaded last. HasActionButtonNotification is a by-product of loading, so it is valid only after
 * LoadTalentTree has run for the displayed hero.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters.Talents;
using Game.Kit;
using Game.Rewards.Items;
using Game.Screens.Controllers;
using Game.Screens.Tooltips;
using Game.StaticData.Colors;
using Game.StaticData.Icons;
using Game.Widgets.FloatingLabels;
using Game.Wording;
using Game.Wording.Abilities;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;
using static Game.Wording.GameConsts.TalentTree;

namespace Game.Talents;

/// The talents in a hero's details: a small slot for each tier, and a button that opens the tree.
public sealed class TalentTreePreview : Component
{
    [Inject] readonly ITalentsManager manager = null!;
    [Inject] readonly IUIController<TalentTreeViewState> treeScreen = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IColorsLibrary colors = null!;

    /// <summary>
    /// The tree loaded last; null while the preview is hidden. Clicks read it when they happen, so
    /// the handlers needn't be attached again for another hero.
    /// </summary>
    HeroTalentTree? talents;

    public required TalentTreeSlotView[] slots { get; init; }
    public required Button titleButton { get; init; }
    public required SpriteGraphic titleImage { get; init; }
    public required Label title { get; init; }
    public required Label titleCounter { get; init; }
    public required ActionButton treeButton { get; init; }

    /// True if the player can unlock a talent of the displayed hero now.
    public bool HasActionButtonNotification { get; private set; }

    public static TalentTreePreview Build(ISceneElement parent)
    {
        var plate = parent.ListRow(height: 124).Center(612, 124);
        var header = plate.Child("Title").Add(new TouchArea()).TopLeft(430, 52, x: 10, y: 6);
        // Slots are 44 wide and 5 apart, so the row of 600 has room for 12 at most: 12 * 44 + 11 *
        // 5 = 583.
        var strip = plate.Row(spacing: 5).Bottom(600, 46, y: 15);
        return plate.Object.Add(new TalentTreePreview
        {
            slots = [.. Enumerable.Range(0, TalentTreesDataObject.PreviewSlots)
                .Select(_ => TalentTreeSlotView.Build(strip, TalentTreeSlotView.TalentTreeSlotViewMode.Preview, 44))],
            titleButton = header.Touchable().WithClickSound(),
            titleImage = header.Icon("star", 44).Left(),
            title = header.Text("", TextStyles.Strong(25)).Aligned(Align.Start).AutoSize(15).Left(290, 44, x: 50),
            titleCounter = header.Text("", TextStyles.Quiet(23)).Aligned(Align.End).Right(84, 44, x: -4),
            treeButton = plate.ActionButton("", Palette.Blue, textSize: 23).TopRight(156, 50, x: -10, y: 7),
        });
    }

    /// Shows a talent tree. Null hides the preview.
    public void LoadTalentTree(HeroTalentTree? tree)
    {
        (talents, HasActionButtonNotification) = (tree, false);
        // The stored tree and the notification flag have been reset by now, so a null tree can't
        // leave the previous hero's values behind.
        Object.SetActive(tree is not null);
        if (tree is null) return;
        treeButton.Object.SetActive(tree.IsEditable);
        // With 3 of 7 tiers unlocked the button invites to unlock; with 7 of 7 only editing is
        // left.
        treeButton.Text = (tree.UnlockedCount < tree.TierCount ? "HeroCard.Talents.Unlock" : "HeroCard.Talents.Edit").Translate();
        titleImage.ShowIcon(TalentItemIcons.Get(tree.Category, TalentItemType.Basic));
        (title.Text, titleCounter.Text) = (TalentTreeTitle(tree.Category), $"{tree.UnlockedCount}/{tree.TierCount}");
        foreach (var (tier, view) in slots.Index())
        {
            // Slots past the last tier are hidden and skipped, so Preview is asked only for tiers
            // that exist. With five tiers, the views from index 5 on disappear.
            if (!view.Object.SetActiveState(tier < tree.TierCount)) continue;
            var slot = tree.Preview(tier);
            var canChoose = manager.CanChoose(slot);
            // Collects over all tiers: a single tier with a choice is enough, and later ones can't
            // reset it.
            HasActionButtonNotification |= canChoose;
            view.LoadState(slot);
            view.badge.SetExclamationNotification(canChoose);
        }
        treeButton.Color = colors.GetColor(ColorsLibraryConsts.Reward.ColorKeyForTalentRuneCategory(tree.Category)).ToRgbColor();
    }

    protected override void OnCreate()
    {
        treeButton.Clicked += OpenTree;
        // The title is read at the time of the click, so the tooltip fits the tree shown then.
        titleButton.Clicked += () => tooltips.ShowTooltipUsingPayload(
            new(titleImage.Object, new() { Title = title.Text, Description = "HeroCard.Talents.PreviewInfoDescription".Translate() }));
        // Each handler captures its own view, and Tap asks it for the slot it holds at that time.
        foreach (var view in slots) view.button.Clicked += () => Tap(view);
    }

    void OpenTree()
    {
        // Passes the mode and the hero rather than the tree itself, so the screen is given only
        // what identifies the talents.
        if (talents is not null) treeScreen.Show(new(talents.ViewMode, talents.Character)).Forget();
    }

    /// <summary>
    /// An unlocked talent explains itself in a tooltip. Any other slot leads to the tree if the
    /// hero can be edited, and otherwise only pops up a label saying that it is locked.
    /// </summary>
    void Tap(TalentTreeSlotView view)
    {
        // The pattern also rejects views that never got a slot. A loaded slot implies that a tree
        // was loaded, and without a tree the whole preview is hidden, hence talents! in the
        // description.
        if (view.Slot is { State: TalentTreeSlotState.Unlocked, Talent: { } talent } slot)
            tooltips.ShowTooltipUsingPayload(new(view.Object, new()
            {
                Title = talent.LocalizedName,
                Description = talent.CreateDescription(talents!.Character, showInlineSprites: true, shouldAddLink: false),
                HeaderLeftText = TalentInfoPopupTitle(slot.Category),
                HeaderRightText = talent.Cooldown > 0 ? GameConsts.AbilityDesc.ActionValues.TurnsDuration(talent.Cooldown) : "",
                HeaderRightImage = talent.Cooldown > 0 ? AttackTypeIcons.IconCycle : null,
                FooterCenterText = TierTitle(slot.Tier + 1),
            }));
        else if (talents is { IsEditable: true }) OpenTree();
        else labels.PopQuickLabel(view, "General.Locked".Translate().InCapitals(), playSound: true);
    }
}
