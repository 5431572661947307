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

/// A screen, a dialog or a panel in one. It is hidden until the stack presents it. Hooks that are overridden call these first.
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

    public string Name => Object.Name;

    /// Nothing is to be seen of what lies below.
    public virtual bool IsFullScreen => true;

    /// Leaves the focus to what lies below.
    public virtual bool IsTransientPopup => false;

    /// Toasts and their like wait until the player has seen what he has won.
    public virtual bool ShowsPrize => false;

    /// Dialogs only veil it.
    public virtual bool ShouldHideMainTabBar => true;

    /// Can open over itself with something else, and comes back to what it showed before.
    public virtual bool IsSingleInstance => false;
    public virtual TutorialScreenType? TutorialScreenType => null;

    /// Without one, a dialog leaves the top bar as it is, behind its veil, and a full screen has none.
    public virtual TopPanelController? TopPanelController => Object.Get<TopPanelController>();

    /// Nothing opens above it, and it never closes: it leaves its scene, so as not to go with it.
    public bool IsSystemModal
    {
        get;
        set
        {
            if (field) VududuzLogger.LogReportedError("Unable to set isSystemModal twice.");
            else if (field = value) LeaveScene();
        }
    }

    /// The screen in which it is a panel.
    public PresentableScreen? Parent { get; internal set; }
    public bool IsDisplayedInStack { get; internal set; }
    public bool IsFocused { get; private set; }

    [Inject] protected IScreensStackManager StackManager { get; private set; } = null!;
    protected IPlayer? LocalPlayer => localPlayerProvider.LocalPlayer;

    public virtual void Show(object? state = null) => StackManager.PresentScreen(this, state);

    /// With the whole screen in which it is a panel.
    public virtual void Close() => StackManager.CloseScreen(Parent ?? this);

    public void CloseIfShowing()
    {
        if (IsDisplayedInStack) Close();
    }

    /// False when it does something else with the key that leads back.
    public virtual bool OnBackCloseAttempt() => true;
    public virtual void OnLeftStackEmptyAfterBackButtonClose() { }

    /// What it shows, to come back to it.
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

    protected override void OnCreate()
    {
        if (Object.Get<SortingLayerController>() is null) Object.Add(new SortingLayerController());
        if (!IsDisplayedInStack) Object.SetActive(false);
    }

    protected override void OnEnable()
    {
        if (!IsDisplayedInStack && !StackManager.IsSceneManagerReActivatingObjects && !StackManager.IsApplicationQuitting)
            VududuzLogger.LogError($"Displaying a screen not through the manager: {Name}");
    }

    protected override void OnDisable()
    {
        if (!IsDisplayedInStack || StackManager.IsSceneManagerDeactivatingObjects || StackManager.IsApplicationQuitting) return;
        if (!IsSystemModal) VududuzLogger.LogError($"Hiding a screen not through the manager: {Name}");
        CloseIfShowing();
    }

    protected override void OnDestroy()
    {
        renderOcclusion.Reset();
        CloseIfShowing();
    }
}
