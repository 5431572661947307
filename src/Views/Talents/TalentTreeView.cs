/*
 * Draws a hero's talent tree as rows of slots, with gates between the sections and trails along
 * the path. UpdatePayload stores the state, has Refresh redraw the tree, then scrolls to the
 * section in progress. Refresh also runs after each TalentChosenSignal, and passes the new tier to
 * ShowPath if the signal is about the displayed hero. ShowPath then sets growing, which Update
 * advances frame by frame until the trail is full. Rows, gates and trails take their heights from
 * TopOf, which keeps them aligned.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Art.Magic;
using Game.Characters;
using Game.Currencies;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Sounds;
using Game.Tutorials;
using Game.Widgets.Audio;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Talents;

public sealed record TalentTreeViewState(TalentTreeViewMode ViewMode, ICharacter Character);

/// The talent tree of a hero, with the path of the unlocked talents. Talents are unlocked in their popup.
public sealed class TalentTreeView : PresentableScreen, IUIControllerView<TalentTreeViewState>, IUpdate
{
    const float Margin = 30, GateHeight = 56, TrailWidth = 22, GrowSeconds = .45f;

    [Inject] readonly ITalentsManager manager = null!;
    [Inject] readonly IUIController<TalentInfoPopup.State> talentInfoPopup = null!;
    [Inject] readonly IAudioManager audio = null!;
    [Inject] readonly IIntroTutorialManager introTutorials = null!;

    /// <summary>
    /// The index of a row is its tier. Rows are added when a tree needs more and hidden when it
    /// needs fewer, but not removed, so that the index stays valid.
    /// </summary>
    readonly List<TalentTreeRowView> rows = [];
    TalentTreeViewState? state;
    (SpriteGraphic? Trail, TalentTreeSlotView Seat, float Part)? growing;

    public required Button backButton { get; init; }
    public required Button treeInfoButton { get; init; }
    public required Label title { get; init; }
    public required SpriteGraphic portrait { get; init; }
    public required SceneObject chips { get; init; }
    public required Scroll scroll { get; init; }
    public required SceneObject gates { get; init; }
    public required SceneObject trails { get; init; }

    public override bool IsSingleInstance => true;

    /// <summary>
    /// The saved state is the payload itself. Loading it runs UpdatePayload again, so the scroll
    /// position is computed anew instead of being restored.
    /// </summary>
    public override object? SaveState() => state;
    public override void LoadState(object saved) => UpdatePayload((TalentTreeViewState)saved);

    public void UpdatePayload(TalentTreeViewState payload)
    {
        state = payload;
        if (Refresh() is not { } talents) return;
        // The integer division finds the section of the next talent: if sections had 5 rows, 7
        // unlocked talents would give section 1. Complete trees and those that can't be edited
        // start at the top.
        var section = talents.IsEditable && talents.UnlockedCount < talents.TierCount ? talents.UnlockedCount / HeroTalentTree.ROWS_PER_SECTION : 0;
        var spare = Math.Max(0, scroll.Object.Size.Y - scroll.Object.Parent!.Size.Y);
        scroll.Stop();
        // Subtracting a gate and a row from the section's top gives the top of the row before it,
        // so that this row and the gate remain in view. Capped by spare, to not scroll past the
        // end.
        scroll.Object.Position = new(0,
            section == 0 ? 0 : Math.Min(spare, TopOf(section * HeroTalentTree.ROWS_PER_SECTION) - GateHeight - TalentTreeRowView.Height));
    }

    /// Animates the path to a new talent, then plays an effect there.
    public void Update()
    {
        if (growing is not var (trail, slotView, part)) return;
        // Limited to 1, so that the last frame fills the trail exactly, however long the frame
        // took.
        part = Math.Min(1, part + (float)Loop.UnscaledDelta / GrowSeconds);
        trail?.Amount = part;
        // Cleared when the trail is full, so that the sound and the effect below are played once.
        // Without a trail to the new tier, they follow after the same delay.
        growing = part < 1 ? (trail, slotView, part) : null;
        if (part < 1) return;
        audio.PlayRawClip(Effects.Reveal);
        slotView.Child("Spark").Center(0, 0, y: -50).Effect("level-up", height: 110);
    }

    protected override void OnCreate()
    {
        backButton.Clicked += Close;
        treeInfoButton.Clicked += () =>
            CharacterAlertDialog.LoadDialog("HeroCard.Talents.Description".Translate(), "HeroCard.Talents".Translate(), "General.Ok".Translate(), null);
        // A talent chosen for another hero also redraws the tree, but without a new tier and
        // therefore without an animation.
        Listen<TalentChosenSignal>(chosen => Refresh(chosen.Character == state?.Character ? chosen.Tier : null));
    }

    protected override void OnEnable() => introTutorials.TryPlayTutorial(IntroTutorialType.TalentTree);

    /// <summary>
    /// The y of a tier's upper edge, counted downwards. The integer division adds one gate for each
    /// section that begins at or before the tier: with 5 rows per section, tier 4 has none above it
    /// and tier 5 has one, at 30 + 5 * Height + 56.
    /// </summary>
    static float TopOf(int tier) => Margin + tier * TalentTreeRowView.Height + tier / HeroTalentTree.ROWS_PER_SECTION * GateHeight;

    /// <summary>
    /// Returns null and leaves the screen as it is if there is no state yet or the manager has no
    /// talents for it. Without newTier, all trails are shown in full.
    /// </summary>
    HeroTalentTree? Refresh(int? newTier = null)
    {
        if (state is null || manager.GetTalents(state.Character, state.ViewMode) is not { } talents) return null;
        ShowHeader(talents);
        while (rows.Count < talents.TierCount) AddRow(rows.Count);
        foreach (var (tier, row) in rows.Index())
            if (row.Object.SetActiveState(tier < talents.TierCount)) row.LoadRow(talents, tier, manager.CanChoose(talents.Preview(tier)));
        scroll.Object.SizeDelta = new(0, TopOf(talents.TierCount) + Margin);
        ShowGates(talents);
        // Must follow the loading of the rows, since it searches their slots for the unlocked one.
        ShowPath(talents, newTier);
        return talents;
    }

    void ShowHeader(HeroTalentTree talents)
    {
        var rune = talents.Category.ToTopPanelCurrency(talents.CostsOf(talents.CurrentTier).ItemType);
        TopPanelController!.SetState(talents.IsEditable ? new([rune], [TopPanelCurrency.Diamond]) : TopPanelState.Empty);
        portrait.Show(new RoundPortrait(talents.Character.CharClass, Palette.Rarity(talents.Character.Rarity)));
        title.Text = GameConsts.TalentTree.TalentTreeTitle(talents.Category);
        chips.Clear();
        if (talents.IsEditable) chips.Chip("tick", GameConsts.TalentTree.UnlockedTalentsString(talents.UnlockedCount, talents.TierCount));
    }

    void AddRow(int tier)
    {
        rows.Add(TalentTreeRowView.Build(scroll, tier).Top(y: TopOf(tier)));
        // The state and the slot are read when the button is clicked, not when the row is built,
        // so a row that is reused for another hero opens the popup for that hero.
        foreach (var slotView in rows[^1].Slots) slotView.button.Clicked += () => talentInfoPopup.Show(new(state!, tier, slotView.Slot!.Index)).Forget();
    }

    /// Shows before each section of the talent tree, except the first, which rank the hero needs for it.
    void ShowGates(HeroTalentTree talents)
    {
        gates.Clear();
        for (var tier = HeroTalentTree.ROWS_PER_SECTION; tier < talents.TierCount; tier += HeroTalentTree.ROWS_PER_SECTION)
        {
            var rank = HeroTalentTree.RequiredRank(tier);
            var isOpen = talents.Character.Rank >= rank;
            var gate = gates.Child("Gate").Top(720, GateHeight, y: TopOf(tier) - GateHeight + 4);
            gate.Paint(new SectionDivider()).Center(644, 5);
            var plate = gate.Paint(new TalentNumberPlatePicture(isOpen ? TalentNumberPlatePicture.Reached : TalentNumberPlatePicture.Ahead))
                .Center(260, 46, x: 34);
            var stars = plate.Stars(rank, of: rank, size: 38).Fill();
            if (!isOpen) stars.Child("Lock").Center(58, 36).Icon("lock", 34).Right();
        }
    }

    void ShowPath(HeroTalentTree talents, int? newTier)
    {
        trails.Clear();
        SpriteGraphic? newest = null;
        foreach (var (from, to) in talents.Path())
        {
            // Each trail is a horizontal bar at the midpoint of two slots, as long as their
            // distance and then rotated. A delta of (100, -100) gives a length of about 141 and an
            // angle of -45 degrees. Its left end lies at the earlier slot, so it fills towards the
            // later one.
            var (start, delta) = (MiddleOf(from), MiddleOf(to) - MiddleOf(from));
            var look = new TalentPathPicture(IsTaken: to.State == TalentTreeSlotState.Unlocked);
            var trail = trails.Child("Trail").Add(new SpriteGraphic(() => look) { FillsFrom = FillOrigin.Left, Amount = to.Tier == newTier ? 0 : 1 });
            trail.Center(delta.Length(), TrailWidth, start.X + delta.X / 2, start.Y + delta.Y / 2)
                .Rotated(float.RadiansToDegrees(MathF.Atan2(delta.Y, delta.X)));
            if (to.Tier == newTier) newest = trail;
        }
        // Replaces an animation that is still running, whose trail has just been cleared. First
        // throws if no slot of the new tier is unlocked.
        growing = newTier is { } tier ? (newest, rows[tier].Slots.First(slotView => slotView.Slot!.State == TalentTreeSlotState.Unlocked), 0) : null;
    }

    /// <summary>
    /// TopOf counts downwards, but positions here count upwards, hence the minus signs.
    /// </summary>
    Vector2 MiddleOf(TalentSlotData slot) => new(rows[slot.Tier].Slots[slot.Index].Object.Position.X, -TopOf(slot.Tier) - TalentTreeRowView.Height / 2);
}
