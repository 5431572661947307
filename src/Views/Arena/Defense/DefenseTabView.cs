/*
 * Shows the defending party with its power, or a text that says why there is none. Refresh redraws
 * the page from the defence and the arena's state; it runs when the page is enabled and again when
 * the party, a hero's card or the cycle changes. Editing is left to DefensePartySelectionOpener,
 * and a click on a slot opens the hero's card. LayOut only moves and scales what Build has
 * created, and sets the party beside the scenery if the window is wide enough.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Layout;
using Engine.Typography;
using Game.Characters;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.PartySelection;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Arena.Defense;

/// The arena page with the party that defends the player against attacks by others.
public sealed class DefenseTabView : AbstractArenaPage, ILayout
{
    [Inject] readonly ArenaRules mode = null!;
    [Inject] readonly IArenaDefenseParty defense = null!;
    [Inject] readonly DefensePartySelectionOpener editing = null!;
    [Inject] readonly ArenaUnavailableViewModel unavailable = null!;
    [Inject] readonly CharacterCardOpener cards = null!;
    [Inject] readonly ISeasonalArenaStatusesProvider seasonalArenaStatusesProvider = null!;

    public required SceneObject scenery { get; init; }
    public required SceneObject title { get; init; }
    public required SceneObject timer { get; init; }
    public required SceneObject gate { get; init; }
    public required ActionButton editPartyButton { get; init; }
    public required PartySelectionSlotsContainer partySelectionSlotsContainer { get; init; }
    public required Label partyPower { get; init; }
    public required SceneObject fullState { get; init; }
    public required SceneObject emptyState { get; init; }
    public required Label emptyStateLabel { get; init; }

    public static DefenseTabView Build(SceneObject page, bool isRaids)
    {
        var background = ArenaBackgroundView.Background(page);
        var scenery = page.Child("Scenery").DockTop(0);
        ArenaBackgroundView.Build(scenery, background, isRaids);
        var title = scenery.SceneTitle("Arena.EditDefenseTitle");
        var timer = CycleTimer.Build(scenery).Top();
        var gate = page.Child("Gate").FullHeight(720, top: HeaderHeight + 10, bottom: ArenaScene.TabBarHeight);
        var panel = gate.Scenery("arena-floor").Bottom(688, 560, y: 170);
        // Holds the slots and the power, which Refresh hides together for an empty party. The edit
        // button belongs to `gate` instead, so it can still be used to choose the first defenders.
        var full = panel.Child("Full").Center(720, 560);
        var power = full.Paint(new ChipBackground()).Bottom(460, 52, y: 28);
        var nobody = panel.EmptyState("shield", "", out var reason);
        reason.AutoSize(17).Style = TextStyles.Strong(27);                      // on sand, the usual colour is too pale
        return page.Add(new DefenseTabView
        {
            scenery = scenery,
            title = title,
            timer = timer.Object,
            gate = gate,
            fullState = full,
            partySelectionSlotsContainer = PartySelectionSlotsContainer.Build(full.Child("Stands").Top(720, 0, y: 300)),
            partyPower = power.Text("", TextStyles.Bright(30)).Rich().AutoSize(18).Center(430, 46),
            emptyState = nobody,
            emptyStateLabel = reason,
            editPartyButton = gate.ActionButton("General.Edit", Palette.Yellow, textSize: 42).AsDefault().Bottom(330, 104, y: 48),
        });
    }

    public void LayOut()
    {
        // A width above 0 means that the party stands beside the scenery; otherwise both share the
        // middle.
        var aside = SidePanelLayout.WidthBeside(Object, MinSceneryWidth);
        scenery.Position = new(-aside / 2, 0);
        PlaceTitle(title, isWide: aside > 0);
        timer.Position = new(0, aside > 0 ? -TimerTopBeside : -176);
        // Moves the party to the middle of the side panel. With a window of 2000 and a panel of
        // 720, the scenery shifts by -360 and the gate by (2000 - 720) / 2 = 640. Its height on
        // the page is kept.
        gate.Position = gate.Position with { X = aside > 0 ? (Object.WindowSize.X - aside) / 2 : 0 };
        gate.Scale = new(aside > 0 ? aside / SidePanelLayout.Width : 1);
    }

    protected override void OnCreate()
    {
        editPartyButton.Clicked += editing.EditPartyClickedHandler;
        // The handlers are attached once, but read `slot.Character` at the time of the click, so
        // they stay right when Refresh fills the slots with other heroes.
        foreach (var slot in partySelectionSlotsContainer.All)
        {
            slot.button.Clicked += () => Inspect(slot.Character);
            slot.infoButton.Clicked += () => Inspect(slot.Character);
            slot.OnEquipRequested += hero => Inspect(hero, new HeroCardOpenArtifactsDialogInitialState());
        }
    }

    protected override void OnEnable()
    {
        ListenWhileOn(() => defense.OnRefresh += Refresh, () => defense.OnRefresh -= Refresh);
        ListenWhileOn<CharacterCardClosedSignal>(Refresh);              // the hero's equipment may have changed
        ListenWhileOn(() => mode.Stats.OnCycleInProgress += HandleCycle, () => mode.Stats.OnCycleInProgress -= HandleCycle);
        ListenWhileOn(() => mode.Stats.OnCycleEnded += Refresh, () => mode.Stats.OnCycleEnded -= Refresh);
        // Catches up with changes made while the page was off, when none of these listeners was
        // active.
        Refresh();
    }

    /// <summary>
    /// Adapts Refresh to the event's signature. A named method is needed, since the same handler
    /// must be removed again.
    /// </summary>
    void HandleCycle(bool isNewSinceLastSession, DateTime endDate) => Refresh();

    void Refresh()
    {
        // The cast gives null in the ordinary arena, so `missing` can only be set in the raids
        // arena.
        var (party, dragon, missing) = (defense.Party, defense.Dragon, (defense as TowersArenaDefenseParty)?.MissingTower);
        var isEmpty = party.Count == 0;
        fullState.SetActive(!isEmpty);
        // In the raids arena, the defenders can be edited only during a cycle; elsewhere the
        // button is always there. If the tower is missing, the button leads to its building site,
        // hence the other text.
        editPartyButton.Object.SetActive(defense is not TowersArenaDefenseParty || mode.Stats.IsCycleInProgress);
        editPartyButton.Text = (missing is null ? "General.Edit" : "General.Go").Translate();
        // The order decides which reason wins: a raids arena without a running cycle is reported
        // before a missing tower, and the general text comes last.
        emptyStateLabel.Text = !isEmpty ? ""
            : defense is TowersArenaDefenseParty && !mode.Stats.IsCycleInProgress ? unavailable.EmptyStateText
            : missing is not null ? "Empire.Unlock.ByConstructing".Translate(("structureName", missing.FullyQualifiedName))
            : "Arena.EmptyDefenseTeamText".Translate();
        // A blank text hides the panel, so a party that is empty for a reason without wording
        // shows neither state.
        emptyState.SetActive(emptyStateLabel.Text != "");
        // The slots and the power keep their old content here, which isn't visible because
        // `fullState` is off.
        if (isEmpty) return;
        // The slots take the party by place, whereas the count above and the hero's card use
        // `Party`.
        partySelectionSlotsContainer.Show(defense.PartyByPlace, dragon, editing.CanSelectDragon, seasonalArenaStatusesProvider);
        var power = defense.PartyPower.ToGameString();
        // The raids arena names the tower of the active class in the text. Without an active
        // class, it falls back to the plain power like the ordinary arena.
        partyPower.RichText = defense is TowersArenaDefenseParty && mode.Stats.ActiveClass is { } today
            ? "Arena.TowerTeamPowerFormat".Translate(
                ("tower", $"{GameConsts.InlineSprites.ClassSpriteName(today)} <style={today}>{$"Empire.TowerInstance{today}.NameLocKey".Translate()}</style>"),
                ("power", power))
            : $"{"Arena.DefenseTeamPower".Translate().With(':')} {power}";
    }

    void Inspect(ICharacter? character, IHeroCardInitialState? initialState = null)
    {
        // An empty slot has no character, so a click on it does nothing. A dragon is shown in a
        // list of its own; a hero comes with the whole party as the list.
        if (character is not null) cards.Show(character, character.IsDragon ? [character] : defense.Party, initialState: initialState);
    }
}
