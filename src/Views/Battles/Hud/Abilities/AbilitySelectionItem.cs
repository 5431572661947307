/*
 * Shows one ability as a button and reports clicks on it. Init must run first, since it stores the
 * ability and state that selection, level and tooltips rely on, and it also ends any earlier
 * selection. A click goes through SimulatedClick, which first explains the ability where that
 * applies and then raises OnAbilitySelected for a usable active one. The item doesn't select
 * itself: its owner answers by calling SetSelected. The separate button for direct use raises
 * OnActivateAbilityClicked.
 */
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Battles.Surfaces;
using Game.Characters.Abilities;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Widgets.FloatingLabels;
using Infrastructure.Localization;
using Infrastructure.Wiring;
using static Game.Battles.Hud.Abilities.AbilitySelectionPanel;

namespace Game.Battles.Hud.Abilities;

/// The button of an ability, with the reasons why it can't be used. Square for active and round for passive abilities.
public sealed class AbilitySelectionItem : Component, ITutorialClickTarget
{
    const float SelectedScale = 1.1f, Faded = .45f;

    [Inject] readonly IInfoTooltipManager infoTooltipManager = null!;
    [Inject] readonly IQuickLabelPopper quickLabelPopper = null!;
    [Inject] readonly IAbilitiesTooltipProvider abilitiesTooltipProvider = null!;
    /// <summary>
    /// Both are set by Init and read later, when a click asks for a tooltip or the selection
    /// changes.
    /// </summary>
    bool isPickerPanel, shouldDisplayTooltipLevels;

    public enum AbilityState { Usable, NotUsable, Cooldown, Disabled, Triggers }

    public event Action<CharacterAbility>? OnAbilitySelected, OnActivateAbilityClicked;

    public required Button button { get; init; }
    public required Button activateAbilityButton { get; init; }
    public required SpriteGraphic backgroundImage { get; init; }
    public required SpriteGraphic abilityImage { get; init; }
    public required SceneObject selectionRing { get; init; }
    public required SceneObject killIndication { get; init; }
    public required AbilityCooldownView cooldownOverlay { get; init; }
    public required AbilityCooldownView triggersOverlay { get; init; }
    public required SceneObject lockedOverlay { get; init; }
    public required SpriteGraphic lockedIcon { get; init; }
    public required Label lockedLevelText { get; init; }
    public required Label levelText { get; init; }

    public Func<bool>? IsTooltipAllowed { get; set; }
    public CharacterAbility? Ability { get; private set; }
    public AbilityState State { get; private set; }
    /// <summary>
    /// The ring's active flag is the only record of the selection, so there is no second field to
    /// keep in step.
    /// </summary>
    public bool IsSelected => selectionRing.ActiveSelf;

    public void Init(CharacterAbility ability, PanelType panelType, AbilityState state = AbilityState.Usable, bool isGuaranteedKill = false,
        bool shouldDisplayLevel = false, bool shouldDisplayLevelsInTooltip = true, bool shouldDisplayCounterOverlays = true)
    {
        (Ability, State, isPickerPanel) = (ability, state, panelType == PanelType.Picker);
        // Levels in the tooltip need both flags: without levels on the button, the tooltip has
        // none either.
        shouldDisplayTooltipLevels = shouldDisplayLevel && shouldDisplayLevelsInTooltip;
        // A button that isn't interactable still explains itself, because OnCreate also listens to
        // DisabledClicked.
        button.Interactable = state == AbilityState.Usable;
        killIndication.SetActive(isGuaranteedKill && isPickerPanel);

        var isInBattle = panelType is PanelType.Picker or PanelType.BattleViewOnly;
        // Outside of battles the cooldown counts as 0. In battles it is capped by the ability's
        // Cooldown: 5 turns left with a Cooldown of 4 are shown as 4.
        ShowCounters(ability, isInBattle ? Math.Min(ability.CurrentCooldown, ability.Cooldown) : 0, shouldDisplayCounterOverlays);
        ShowLock(ability, ability.IsLocked && panelType != PanelType.Tooltip);
        // Must follow ShowCounters and ShowLock, since it reads the overlays they have just set.
        // The overlay for triggers isn't checked, so it alone doesn't fade the icon.
        var isOutOfUse = cooldownOverlay.Object.ActiveSelf || lockedOverlay.ActiveSelf || state == AbilityState.Disabled;
        abilityImage.Show(new IconPicture(ability.IconRef ?? "star", IsSpent: state == AbilityState.Disabled, Opacity: isOutOfUse ? Faded : 1));
        levelText.Object.SetActive(shouldDisplayLevel && !ability.IsLocked);
        if (shouldDisplayLevel) SetLevelForAnimation(isBeforeAnimation: false);
        // Also draws the background in the right shape for the new ability. Whoever wants the
        // ability selected must call SetSelected(true) after Init.
        SetSelected(false);
        Object.SetActive(true);
    }

    public void SetSelected(bool isSelected)
    {
        // The button for direct use needs all four conditions, so outside of a picker a selected
        // item only gets the ring, the background and the larger size.
        activateAbilityButton.Object.SetActive(isSelected && isPickerPanel && State == AbilityState.Usable && Ability!.AllowDirectActivation);
        selectionRing.SetActive(isSelected);
        // Reads IsSelected, so the ring must already be set at this point.
        backgroundImage.Show(new AbilityButtonBackground(IsSelected, IsRound: IsRound(Ability!)));
        Object.Scale = new(IsSelected ? SelectedScale : 1);
    }

    /// Shows the ability's level before or after an upgrade. The upgrade is already applied.
    public void SetLevelForAnimation(bool isBeforeAnimation) =>
        levelText.Text = $"{Ability!.UpgradeLevel + (isBeforeAnimation ? 0 : 1)}/{Ability.UpgradeMaxLevel + 1}";

    /// Explains the ability or why it can't be used. In the panel where the player selects an ability for his turn, usable ones have no tooltip, since a
    /// click selects them.
    public void ShowToolTipIfApplicable()
    {
        // Without a callback, tooltips are allowed, since null == false is false. A callback that
        // returns false also suppresses the short labels below.
        if (Ability is not { } ability || IsTooltipAllowed?.Invoke() == false) return;
        // In a picker, NotUsable and Disabled pop up a short reason. Cooldown and Triggers open
        // the tooltip, as does a usable passive ability, while a usable active one shows nothing.
        // Other panels open the tooltip in every state.
        if (isPickerPanel && State is (AbilityState.NotUsable or AbilityState.Disabled))
            quickLabelPopper.PopQuickLabel(this,
                (State == AbilityState.Disabled ? "Abilities.BlockedByDebuff" : "Abilities.NoEffect").Translate(), playSound: true);
        else if (!isPickerPanel || State != AbilityState.Usable || !ability.IsActiveAbility) ShowTooltip();
    }

    /// Shows the ability's tooltip. `after` is appended to its title.
    public void ShowTooltip(string after = "")
    {
        if (Ability is not { } ability || IsTooltipAllowed?.Invoke() == false) return;
        var card = abilitiesTooltipProvider.GetAbilityTooltipPayload(ability, Object, shouldDisplayTooltipLevels);
        // The with expressions make copies, so the title is extended without changing the payload
        // that the provider returned.
        infoTooltipManager.ShowTooltipUsingPayload(card with { Properties = card.Properties with { Title = card.Properties.Title + after } });
    }

    /// <summary>
    /// Real clicks take this path too. Passive abilities never raise the event, even if they are
    /// usable. In a panel that isn't a picker, a usable active ability both opens its tooltip and
    /// raises the event.
    /// </summary>
    public void SimulatedClick()
    {
        ShowToolTipIfApplicable();
        if (State == AbilityState.Usable && Ability is { IsActiveAbility: true } ability) OnAbilitySelected?.Invoke(ability);
    }

    protected override void OnCreate()
    {
        button.Clicked += SimulatedClick;
        button.DisabledClicked += SimulatedClick;
        activateAbilityButton.Clicked += Activate;
    }

    void Activate()
    {
        // Hidden before the event is raised, so that a handler which selects or initialises the
        // item again has the last word on the button.
        activateAbilityButton.Object.SetActive(false);
        OnActivateAbilityClicked?.Invoke(Ability!);
    }

    /// <summary>
    /// Cooldown goes before triggers. With 3 triggers needed and 1 counted, the second overlay
    /// shows 2 and covers two thirds. If the ability is useless now or used up this turn and has no
    /// cooldown left, the first overlay covers the whole button without a number. Needs State,
    /// which Init sets beforehand.
    /// </summary>
    void ShowCounters(CharacterAbility ability, int cooldown, bool areShown)
    {
        var (isUseless, triggersLeft) = (State == AbilityState.NotUsable, ability.TriggersNeeded - ability.TriggersCount);
        cooldownOverlay.Show(areShown && (cooldown > 0 || isUseless || ability.IsUsedUpThisTurn), cooldown, ability.MaxCooldown, IsRound(ability));
        triggersOverlay.Show(areShown && triggersLeft > 0 && cooldown < 1 && !isUseless, triggersLeft, ability.TriggersNeeded, IsRound(ability));
    }

    /// <summary>
    /// Ascended abilities show the ascension level that they need on a purple star, others the rank
    /// on a yellow one. Without a lock, the old text and star stay unchanged on the hidden overlay.
    /// </summary>
    void ShowLock(CharacterAbility ability, bool isLocked)
    {
        if (!lockedOverlay.SetActiveState(isLocked)) return;
        var isAscended = ability.AbilityFixedData.IsAscendedAbility;
        lockedLevelText.Text = $"{(isAscended ? ability.LockedAscensionLevel : ability.AbilityFixedData.UnlockAtRank)}";
        lockedIcon.Show(new RankStar(isAscended ? Palette.Purple : Palette.Yellow));
    }

    /// <summary>
    /// A passive ability is only round if it also allows the passive indication. Otherwise it keeps
    /// the square shape.
    /// </summary>
    static bool IsRound(CharacterAbility ability) => ability is { ShouldAllowPassiveIndication: true, IsActiveAbility: false };
}
