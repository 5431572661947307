using Engine;
using Engine.Drawing;
using Engine.Input;
using Game.Bars;
using Game.Players;
using Game.Screens.Sorting;
using Game.Tutorials;
using Infrastructure.Logging;
using Infrastructure.Wiring;

namespace Game.Screens;

/// Base class for screens, dialogs and their panels. Hidden until the screen stack shows it.
public abstract partial class PresentableScreen : Component, ISortingLayerUpdater
{
    readonly RenderOcclusionState renderOcclusion = new();
    [Inject] readonly ILocalPlayerProvider localPlayerProvider = null!;
    [Inject] readonly Keyboard? keyboard = null;
    UpdateCanvasesArgs? latestUpdateCanvasesArgs;

    public event Action<UpdateCanvasesArgs>? OnUpdateCanvases;
    public event Action? OnScreenStartEvent;
    public event Action? OnScreenStopEvent;
    public event Action? OnGainedFocusEvent;
    public event Action? OnLostFocusEvent;
    public event Action? OnScreenClosingEvent;

    /// Closes the screen. Null if it has no such button, or several.
    public Button? closeButton { get; init; }
    public Button[] closeButtons { get; init; } = [];

    public string Name => Object.Name;

    /// True if the screen covers everything behind it.
    public virtual bool IsFullScreen => true;

    /// True for popups such as tooltips, which don't count as covering the screen behind them: that screen keeps the focus, and its OnLostFocus isn't called.
    public virtual bool IsTransientPopup => false;

    /// True while the screen shows rewards, so that toasts and similar messages wait.
    public virtual bool ShowsPrize => false;

    /// True if the screen hides the main tab bar. False for dialogs, which only darken it.
    public virtual bool ShouldHideMainTabBar => true;

    /// True if there is only one instance of this screen. If it is opened again, the same instance shows the new content, and its previous state is restored
    /// when that is closed.
    public virtual bool IsSingleInstance => false;
    public virtual TutorialScreenType? TutorialScreenType => null;

    /// The currencies for the top panel. Without a controller, dialogs keep the current ones and full screens hide the panel.
    public virtual TopPanelController? TopPanelController => Object.Get<TopPanelController>();

    /// True for final errors: the dialog can't be closed or covered, and stays open when its scene is unloaded.
    public bool IsSystemModal
    {
        get;
        set
        {
            if (field) VududuzLogger.LogReportedError("Unable to set isSystemModal twice.");
            else if (field = value) LeaveScene();
        }
    }

    /// The screen of which this one is a part. Null for separate screens.
    public PresentableScreen? Parent { get; internal set; }
    public bool IsDisplayedInStack { get; internal set; }
    public bool IsFocused { get; private set; }

    [Inject] protected IScreensStackManager StackManager { get; private set; } = null!;
    protected IPlayer? LocalPlayer => localPlayerProvider.LocalPlayer;

    public virtual void Show(object? state = null) => StackManager.PresentScreen(this, state);

    /// Closes the screen. If it is a part of another one, that is closed as a whole.
    public virtual void Close() => StackManager.CloseScreen(Parent ?? this);

    public void CloseIfShowing()
    {
        if (IsDisplayedInStack) Close();
    }

    /// Called when the back key is pressed. Return false if the screen handles the key itself and must not be closed.
    public virtual bool OnBackCloseAttempt() => true;
    public virtual void OnLeftStackEmptyAfterBackButtonClose() { }

    /// Returns the state to restore when the screen is shown again. Null if there is none.
    public virtual object? SaveState() => null;
    public virtual void LoadState(object state) { }

    public virtual void UpdateCanvases(int baseSortingIndex)
    {
        latestUpdateCanvasesArgs = new(baseSortingIndex, additionalOffset: 0);
        OnUpdateCanvases?.Invoke(latestUpdateCanvasesArgs.Value);
    }

    public UpdateCanvasesArgs? GetCanvasesArgs() => latestUpdateCanvasesArgs;

    protected virtual void OnScreenStart() { }
    protected virtual void OnScreenStop() { }
    protected virtual void OnGainedFocus() { }
    protected virtual void OnLostFocus() { }
    protected virtual void OnScreenClosing() { }

    protected override void BeforeCreate()
    {
        if (Object.Get<SortingLayerController>() is null) Object.Add(new SortingLayerController());
        if (!IsDisplayedInStack) Object.SetActive(false);
        closeButton?.Clicked += OnCloseClicked;
        foreach (var button in closeButtons) button.Clicked += OnCloseClicked;
    }

    protected virtual void OnCloseClicked() => CloseIfShowing();

    protected override void BeforeEnable()
    {
        if (!IsDisplayedInStack && !StackManager.IsSceneManagerReActivatingObjects && !StackManager.IsApplicationQuitting)
            VududuzLogger.LogError($"Displaying a screen not through the manager: {Name}");
    }

    protected override void BeforeDisable()
    {
        if (!IsDisplayedInStack || StackManager.IsSceneManagerDeactivatingObjects || StackManager.IsApplicationQuitting) return;
        if (!IsSystemModal) VududuzLogger.LogError($"Hiding a screen not through the manager: {Name}");
        CloseIfShowing();
    }

    protected override void BeforeDestroy()
    {
        renderOcclusion.Reset();
        CloseIfShowing();
    }
}
