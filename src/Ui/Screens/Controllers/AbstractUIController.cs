using Game.Shell;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Signals;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Screens.Controllers;

/// Opens a screen that has its own scene. The scene is loaded on first use, and stays loaded until its memory is needed.
public abstract class AbstractUIController<T, TPayload>(UIControllerInjectedDependencies deps, string sceneName)
    : IUIController<TPayload>, IPreloadableScreen, IInitializable, IDisposable
    where T : PresentableScreen, IUIControllerView<TPayload>
{
    readonly SubscriptionSet subscriptionSet = new();
    Action<float>? progressCallback;
    Task? loading;
    int showsInProgress;

    public string SceneName => sceneName;
    public virtual bool IsPreloadAllowed => true;
    public virtual bool IsPreloadAllowedOnLowMemoryDevice => false;
    public bool IsShowing => view is { IsOn: true };
    public bool IsUnused => showsInProgress == 0 && view is { IsDisplayedInStack: false };

    /// The screen. Null while its scene isn't loaded.
    protected T? view { get => field is { IsAlive: true } ? field : null; private set; }

    /// The possible parent scenes of this screen's scene. One of them must be loaded before the screen can open. Null for the main scene.
    protected virtual IReadOnlyList<string>? AllowedParentScenes => null;
    protected virtual bool ShouldClearScreenStackOnOpen => false;
    protected virtual bool ShowShouldCloseTooltips => true;
    protected virtual bool ShouldUnloadOnlyWhenGoingToBackground => false;
    protected virtual bool UnloadOnClose => false;
    protected virtual LoadingOverlayMode LoadingOverlayMode => LoadingOverlayMode.Auto;

    /// True if unused screens are unloaded when this one opens.
    protected virtual bool ShouldReleaseUnusedScreens => false;

    /// The scenes that can be opened from this screen. They stay loaded when others are unloaded.
    protected virtual IReadOnlyList<string> DependenciesToPreload => [];
    protected virtual IReadOnlyList<string> ExcludedFromReleaseUnusedScreens => [];

    public virtual void Initialize()
    {
        Listen<CloseAllAdditiveUIControllersSignal>(Dismiss);
        Listen<PreloadScreenTwoWaySignal>(AnswerPreloadRequest);
        deps.lowMemoryHandler.PreloadableScreens.Add(this);
    }

    public virtual void Dispose()
    {
        subscriptionSet.Dispose();
        deps.lowMemoryHandler.PreloadableScreens.Remove(this);
    }

    public virtual async Task Show(
        TPayload payload, UIControllerShowMode showMode = UIControllerShowMode.Show, object? state = null, PresentableScreen? parent = null)
    {
        if (showMode == UIControllerShowMode.Preload)
        {
            await Preload();
            return;
        }
        using var announcement = deps.screensStackManager.AnnounceScreen();
        showsInProgress++;
        try
        {
            if (ShowShouldCloseTooltips) deps.projectSignalBus.TryFireEmpty<CloseAllTooltipsSignal>();
            if (view is null) await LoadWhilePlayerWaits();

            // If the screen is already open below others, that instance must be closed first, since it would otherwise clear the new content later.
            if (view is { IsDisplayedInStack: true, IsSingleInstance: false, Parent: null } below && deps.screensStackManager.TopScreen != below) below.Close();
            if (view is null) return;
            if (view is { IsDisplayedInStack: true, IsSingleInstance: true } && showMode == UIControllerShowMode.Show && !ShouldClearScreenStackOnOpen)
                deps.screensStackManager.KeepState(view);
            view.UpdatePayload(payload);
            if (showMode == UIControllerShowMode.CloseAllScreensAndShow) deps.screensStackManager.CloseAllScreens();
            ShowPopup(state, parent);
            deps.screenCacheManager.NotifyScreenShown(SceneName);
            ReleaseUnusedScreens().Forget();
        }
        finally { showsInProgress--; }
    }

    public virtual async Task Preload(Action<float>? progressCallback = null)
    {
        this.progressCallback = progressCallback;
        using var inputBlock = LoadingOverlayMode == LoadingOverlayMode.Force && view is null ? deps.screenLoader.BlockInput(isCovered: true) : null;
        await Load();
        if (IsUnused) deps.screenCacheManager.NotifyScreenHidden(SceneName);
    }

    public virtual Task UnloadIfUnused(bool force)
    {
        if (!IsUnused || (ShouldUnloadOnlyWhenGoingToBackground && !force) || !deps.screenCacheManager.ShouldEvict(SceneName)) return Task.CompletedTask;
        BugsnagWrapper.Breadcrumb($"Unloading unused screen: {SceneName} (reason: {deps.screenCacheManager.CurrentEvictionReason})");
        return Unload();
    }

    /// Subscribes to a signal until the controller is disposed. Call it in Initialize.
    protected IDisposable Listen<TSignal>(Action<TSignal> listener) => subscriptionSet.To(deps.projectSignalBus, listener);
    protected IDisposable Listen<TSignal>(Action listener) => Listen<TSignal>(_ => listener());
    protected IDisposable Listen(Action begin, Action end) => subscriptionSet.To(begin, end);

    /// Registers services that are only available in the screen's scene.
    protected virtual void InstallBindings(Container container) { }
    protected virtual void PerformBeforeUnload() { }

    protected void ShowPopup(object? state = null, PresentableScreen? parent = null)
    {
        if (view is null) return;
        if (ShouldClearScreenStackOnOpen) deps.screensStackManager.CloseAllScreens();
        // the screen was requested twice
        if (view is { IsDisplayedInStack: true, IsSingleInstance: false } && deps.screensStackManager.TopScreen == view) return;
        if (parent is null) deps.screensStackManager.PresentScreen(view, state);
        else deps.screensStackManager.PresentSubScreen(parent, view, state);
    }

    protected virtual void OnClosedHandler()
    {
        if (view is not null && deps.screensStackManager.HasEntriesInStack(view)) return;     // another instance of the screen is still open
        deps.screenCacheManager.NotifyScreenHidden(SceneName);
        if (UnloadOnClose) Unload().Forget();
    }

    protected Task Unload()
    {
        PerformBeforeUnload();
        deps.screenCacheManager.NotifyScreenUnloaded(SceneName);
        view = null;
        return deps.screenLoader.Unload(SceneName);
    }

    protected async Task LoadWhilePlayerWaits()
    {
        using var wait = deps.screenLoader.BlockInput(isCovered: LoadingOverlayMode != LoadingOverlayMode.None);
        await ReleaseUnusedScreens();
        await Load();
    }

    /// Loads the screen's scene. Simultaneous calls load it only once.
    async Task Load()
    {
        if (view is not null) return;
        loading ??= LoadScene();
        try { await loading; }
        finally { loading = null; }
    }

    async Task LoadScene()
    {
        foreach (var scene in DependenciesToPreload)
        {
            var request = new PreloadScreenTwoWaySignal(scene);
            deps.projectSignalBus.TryFire(request);
            await request.Preloaded;
        }
        var services = await deps.screenLoader.Load(SceneName, InstallBindings, AllowedParentScenes, progress => progressCallback?.Invoke(progress));
        progressCallback = null;
        view = services?.TryGet<T>();
        view?.DestroyToken.Register(ForgetDeadView);
        if (view is not null) view.OnScreenClosingEvent += OnClosedHandler;
        else if (services is not null) VududuzLogger.LogError($"{SceneName} has no {typeof(T).Name}: does its builder return one?");
    }

    /// Clears the reference to the screen if its scene was unloaded by other code.
    void ForgetDeadView()
    {
        if (view is null or { DestroyToken.IsCancellationRequested: true }) view = null;
    }

    async Task ReleaseUnusedScreens()
    {
        if (!ShouldReleaseUnusedScreens) return;
        HashSet<string> excluded = [SceneName, .. DependenciesToPreload, .. ExcludedFromReleaseUnusedScreens];
        await deps.lowMemoryHandler.ReleaseUnusedScreens(excluded, force: false, null, ScreenEvictionReason.Hub);
    }

    void Dismiss(CloseAllAdditiveUIControllersSignal signal)
    {
        if (view is { IsDisplayedInStack: true } shown) deps.screensStackManager.CloseScreen(shown);
    }

    void AnswerPreloadRequest(PreloadScreenTwoWaySignal request)
    {
        if (request.SceneName == SceneName && IsPreloadAllowed) request.Preloaded = Preload();
    }
}
