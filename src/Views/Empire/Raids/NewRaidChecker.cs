using Game.Battles;
using Game.Kit.Surfaces;
using Game.Screens;
using Game.Screens.Dialogs;
using Infrastructure.Device;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Empire.Raids;

/// Checks for new raids when the player returns to the kingdom. Closes the selection of defenders if the raid has ended.
public sealed class NewRaidChecker(TowerAttackOrchestrator attackOrchestrator,
    IScreensStackManager stack, Application application, IProjectContextSignalBus signals)
    : SignalListenerBase, IEmptyScreenStackListener
{
    /// True while the player selects the heroes who will defend a tower against the current raid.
    public bool IsChoosingDefenders { get; set; }

    public override void Initialize()
    {
        listening.To(() => stack.RegisterForEmptyStack(this), () => stack.UnregisterFromEmptyStack(this));
        listening.To(() => application.FocusChanged += OnFocusChanged, () => application.FocusChanged -= OnFocusChanged);
        listening.To<TowerAttackStateChangedSignal>(signals, OnAttackStateChanged);
        listening.To<BattleStartingSignal>(signals, OnBattleStarting);
    }

    public void OnNoScreensDisplayed()
    {
        if (stack.IsScreenAboutToShow) return;
        IsChoosingDefenders = false;
        attackOrchestrator.TryInitializeState();
    }

    void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus && stack.IsEmpty) OnNoScreensDisplayed();
    }

    void OnBattleStarting(BattleStartingSignal signal) => IsChoosingDefenders = false;

    void OnAttackStateChanged(TowerAttackStateChangedSignal signal)
    {
        if (signal.isAttackWindowActive || !IsChoosingDefenders) return;
        IsChoosingDefenders = false;
        stack.CloseAllScreens();
        ShowRaidOver();
    }

    internal static void ShowRaidOver() =>
        CharacterAlertDialog.LoadDialog("Empire.TowerBattle.Over".Translate(),
            "Empire.TowerAttackView.Title".Translate(), spriteImage: new IconPicture("tower"));
}
