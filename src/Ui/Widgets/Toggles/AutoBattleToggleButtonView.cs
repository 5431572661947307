using Engine;
using Engine.Input;
using Game.Battles;
using Game.Kit;
using Game.Players;
using Game.Stages;
using Infrastructure.Wiring;

namespace Game.Widgets.Toggles;

/// A button that switches the auto-battle on or off, for the current battle and for all later ones of the same type.
public sealed class AutoBattleToggleButtonView : Component
{
    [Inject] readonly IBattleOrchestrator battleOrchestrator = null!;
    [Inject] readonly IBattlePreferencesProvider battlePreferencesProvider = null!;
    [Inject] readonly IMultiBattleManager multiBattleManager = null!;
    PlayerBattleConfig? preferences;
    bool isPreBattleContext;

    /// Raised with two values: whether the auto-battle is on, and whether the player can change it.
    public event Action<bool, bool>? OnStateChanged;

    public required ActionButton ToggleButton { get; init; }
    public required Toggle Toggle { get; init; }

    BattleInfo? Battle => battleOrchestrator.currBattleInfo;
    PlayerBattleConfig? Preferences => preferences ??= battlePreferencesProvider.GetCurrentBattleConfig();
    bool IsRepeating => multiBattleManager is { IsMultiBattleRunning: true, HasStopBeenRequested: false };

    /// Connects the button to the saved auto-battle preferences of a battle that hasn't started yet. isEnabledOverride determines whether the button appears
    /// as switched on at first.
    public void SetSpecificBattleConfig(PlayerBattleConfig battleConfig, bool isEnabledOverride)
    {
        (preferences, isPreBattleContext) = (battleConfig, true);
        Show(isEnabledOverride);
    }

    protected override void OnCreate()
    {
        ToggleButton.Clicked += Toggle.Turn;
        Toggle.Shown += ShowChoice;
        Toggle.Changed += Remember;
        if (Battle is not { } battle || isPreBattleContext) return;
        Listen(() => multiBattleManager.OnRequestedToStopAfterBattle += EnableAutoBattle,
            () => multiBattleManager.OnRequestedToStopAfterBattle -= EnableAutoBattle);
        Show(isAllowed: null);
        battle.ResetAutoFlags(battle.AutoButtonState switch
        {
            _ when battle.IsQuickBattle => true,
            ButtonState.Disabled => false,
            ButtonState.Enabled => multiBattleManager.IsMultiBattleRunning && !multiBattleManager.HasStopBeenRequested
                || Preferences?.isAutoBattleEnabled == true,
            _ => null,
        });
    }

    /// Updates the button for the auto-battle. Null for `isAllowed` uses the battle's own setting. During a series of battles, the auto-battle is on and
    /// can't be changed.
    void Show(bool? isAllowed)
    {
        var state = Battle?.AutoButtonState ?? ButtonState.Enabled;
        Object.SetActive(state != ButtonState.Hidden);
        Toggle.SetQuietly(IsRepeating || Preferences?.isAutoBattleEnabled == true);
        ToggleButton.Interactable = !IsRepeating && (isAllowed ?? state == ButtonState.Enabled);
        ShowChoice(Toggle.IsChosen);
    }

    /// Makes the button green if the auto-battle is on, even if it can't be changed.
    void ShowChoice(bool isOn)
    {
        ToggleButton.Color = isOn ? Palette.Green : Palette.Slate;
        ToggleButton.SetInteractableAppearance(isOn || ToggleButton.Interactable);
    }

    void Remember(bool isOn)
    {
        Preferences?.isAutoBattleEnabled = isOn;
        if (!isPreBattleContext && Battle is { } battle) battle.WasAutoBattleUsed = battle.WasEntirelyAutoBattle = isOn;
        OnStateChanged?.Invoke(isOn, ToggleButton.Interactable);
    }

    /// Enables the auto-battle button again when the player stops a series of battles.
    void EnableAutoBattle()
    {
        Preferences?.isAutoBattleEnabled = true;
        Show(isAllowed: null);
    }
}
