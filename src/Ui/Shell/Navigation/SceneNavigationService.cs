/*
 * Loads and unloads scenes, with one load at a time. LoadInTurn puts up the overlay or the input
 * lock and waits for the semaphore, LoadOnce returns a scene that is loaded already or looks for
 * the parent, and Load drives the engine's load and reports its progress. From LoadOnce until the
 * cleanup in LoadInTurn, loadingScene names the scene in work, and the queries treat that scene as
 * not loaded. Unloads don't take the semaphore, but are kept in unloadingScenes so that a load of
 * the same scene can wait for them.
 */
using System.Diagnostics.CodeAnalysis;
using Engine;
using Engine.Input;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;
using Infrastructure.Values;
using Infrastructure.Wiring;

namespace Game.Shell.Navigation;

public sealed class SceneNavigationService : ISceneNavigationService, IDisposable
{
    /// <summary>
    /// Held during the whole of LoadOnce, which is why a single loadingScene is enough.
    /// </summary>
    readonly SemaphoreSlim semaphore = new(1);
    /// <summary>
    /// The unloads in progress by scene name. Unload removes its entry even if it fails.
    /// </summary>
    readonly Dictionary<string, Task> unloadingScenes = [];
    readonly Scenes scenes;
    readonly FrameLoop loop;
    readonly TouchDispatcher touchDispatcher;
    readonly ILoadingProgressOverlay loadingProgressOverlay;
    string? loadingScene, mainSceneName;

    public SceneNavigationService(Scenes scenes, FrameLoop loop, TouchDispatcher touchDispatcher, ILoadingProgressOverlay loadingProgressOverlay)
    {
        this.scenes = scenes;
        this.loop = loop;
        this.touchDispatcher = touchDispatcher;
        this.loadingProgressOverlay = loadingProgressOverlay;
        scenes.Unloaded += NotifyUnloaded;
    }

    public event Action<string, LoadMode>? OnSceneLoaded;
    public event Action<string>? OnSceneUnloaded;

    public bool IsDisplayingLoadingProgressOverlay => loadingProgressOverlay.IsDisplaying();

    public void Dispose() => scenes.Unloaded -= NotifyUnloaded;

    /// <summary>
    /// Null while the scene is being loaded, even if scenes.Find knows it already. During a
    /// SingleReload this hides the old instance too.
    /// </summary>
    public Container? GetLoadedSceneContainer(string sceneId) => IsLoadingInProgress(sceneId) ? null : scenes.Find(sceneId)?.Services;
    public bool IsSceneLoaded(string sceneName) => GetLoadedSceneContainer(sceneName) is not null;
    public bool IsLoadingInProgress(string sceneName) => loadingScene == sceneName;
    public bool IsLoadingInProgress() => loadingScene is not null;
    /// <summary>
    /// A request that still waits for its turn doesn't count, since loadingScene is only set when
    /// its load starts.
    /// </summary>
    public Task DoneLoadingScenes() => loop.Until(() => !IsLoadingInProgress());

    public string GetActiveSceneName() => scenes.Active?.Name ?? "";

    public bool SetActiveScene(string sceneName)
    {
        if (scenes.Activate(sceneName)) return true;
        VududuzLogger.LogReportedError($"Tried to set an unload scene '{sceneName}' as active!");
        return false;
    }

    /// <summary>
    /// Without scenes.Main, the first active scene found is remembered, so later changes of the
    /// active scene don't alter the answer. Empty if there is neither.
    /// </summary>
    public string GetMainSceneName() => scenes.Main?.Name ?? (mainSceneName ??= scenes.Active?.Name) ?? "";

    public bool TryGetMainSceneContainer([NotNullWhen(true)] out Container? container)
    {
        container = GetLoadedSceneContainer(GetMainSceneName());
        return container is not null;
    }

    public Task<Result<Container, LoadSceneError>> LoadScene(LoadSceneArgs args)
    {
        BugsnagWrapper.Breadcrumb($"Load Scene Requested: {args.sceneId} loadMode: {args.loadMode}", BreadcrumbType.Navigation);
        return loop.Begin(() => LoadInTurn(args));
    }

    /// <summary>
    /// Completes at once if the scene isn't found or is already being unloaded. In the latter case,
    /// the task doesn't wait for that unload.
    /// </summary>
    public Task UnloadScene(string sceneId)
    {
        if (unloadingScenes.ContainsKey(sceneId))
        {
            VududuzLogger.LogError($"Cannot unload scene {sceneId} because it already unloading");
            return Task.CompletedTask;
        }
        return scenes.Find(sceneId) is { } scene ? loop.Begin(() => Unload(scene)) : Task.CompletedTask;
    }

    /// Loads a scene as soon as those requested before are loaded. Input isn't blocked behind the loading screen, so that its support button can be used.
    async Task<Result<Container, LoadSceneError>> LoadInTurn(LoadSceneArgs args)
    {
        var isCovered = args.loadingScreenMode != LoadingScreenMode.None;
        // Taken before the wait for the semaphore, so that input is blocked during the wait too,
        // and released when the method ends, even by an exception.
        using var inputLock = args.shouldLockInputs && !isCovered ? touchDispatcher.Lock() : null;
        if (isCovered) loadingProgressOverlay.StartLoading();
        await semaphore.WaitAsync();
        try { return await LoadOnce(args); }
        finally
        {
            // Must be cleared before IsSceneLoaded is asked below, which would otherwise return
            // false and stop the overlay after a successful load too.
            loadingScene = null;
            semaphore.Release();
            if (isCovered && !IsSceneLoaded(args.sceneId)) loadingProgressOverlay.StopLoading();      // loading failed, so the scene won't hide the overlay
        }
    }

    async Task<Result<Container, LoadSceneError>> LoadOnce(LoadSceneArgs args)
    {
        // Without this wait, a scene that is about to vanish could be taken for loaded and its
        // container returned.
        if (unloadingScenes.TryGetValue(args.sceneId, out var unloading)) await unloading;
        // A loaded scene is returned without progress reports or OnSceneLoaded; only SingleReload
        // loads it again.
        if (args.loadMode != LoadMode.SingleReload && GetLoadedSceneContainer(args.sceneId) is { } known) return new(known);
        var parent = FindParent(args);
        // Only a child scene that names its parents fails here. One without allowedParentScenes is
        // loaded with a null parent if there is no main scene.
        if (parent is null && args is { loadMode: LoadMode.AdditiveChild, allowedParentScenes: not null })
            return new(new LoadSceneError("Parent scene is not loaded!", LoadSceneErrorCode.NotAllowedParentScene), ResultErrorReportMode.None);
        loadingScene = args.sceneId;
        return await Load(args, parent);
    }

    /// Finds the container of the loaded scene to which a child scene belongs: one of its allowedParentScenes or, if it defines none, the main scene. Null
    /// for scenes that aren't loaded as children.
    Container? FindParent(LoadSceneArgs args) => args switch
    {
        { loadMode: not LoadMode.AdditiveChild } => null,
        { allowedParentScenes: null } => GetLoadedSceneContainer(GetMainSceneName()),
        _ => args.allowedParentScenes.Select(GetLoadedSceneContainer).FirstOrDefault(container => container is not null),
    };

    /// Loads the scene. In the mode ProgressAutoHide, it only becomes active when the tasks of the loading screen are completed.
    async Task<Result<Container, LoadSceneError>> Load(LoadSceneArgs args, Container? parent)
    {
        var (isCovered, waits) = (args.loadingScreenMode != LoadingScreenMode.None, args.loadingScreenMode == LoadingScreenMode.ProgressAutoHide);
        var load = scenes.Load(args.sceneId, new()
        {
            IsSingle = args.loadMode is LoadMode.Single or LoadMode.SingleReload,
            Parent = parent,
            Bindings = args.extraBindings,
        });
        // Behind a loading screen, the scene is held back until the loop and the tasks below are
        // done.
        load.MayActivate = !isCovered;
        // Reports once per frame: at half the progress and a maxProgress of .8, that is .95 * .5 *
        // .8 = .38. Progress 1 must end the loop too, because activation is only allowed after it.
        for (; load is { IsDone: false, Progress: < 1 }; await loop.Next()) ReportProgress(args, .95f * load.Progress);
        ReportProgress(args, .97f);
        // A failed task doesn't stop the load: the scene is still activated and OnSceneLoaded
        // raised, but the caller gets LoadingTasksFailed.
        var hasSucceeded = !waits || await loadingProgressOverlay.WaitForTasks();
        load.MayActivate = true;
        try { await load.Done; }
        catch (Exception e)
        {
            VududuzLogger.LogReportedException(e, nameof(SceneNavigationService));
            return Failed($"{args.sceneId} cannot be loaded: {e.Message}", LoadSceneErrorCode.SceneFailed);
        }
        ReportProgress(args, 1);
        // Handlers run while loadingScene is still set, so IsSceneLoaded returns false for this
        // scene until LoadInTurn has cleaned up.
        OnSceneLoaded?.Invoke(args.sceneId, args.loadMode);
        return hasSucceeded ? new(load.Done.Result.Services!) : Failed("One of the loading progress tasks have failed.", LoadSceneErrorCode.LoadingTasksFailed);
    }

    static Result<Container, LoadSceneError> Failed(string message, LoadSceneErrorCode code) => new(new LoadSceneError(message, code));

    void ReportProgress(LoadSceneArgs args, float progress)
    {
        progress *= args.maxProgress;
        if (args.loadingScreenMode != LoadingScreenMode.None) loadingProgressOverlay.UpdateProgress(progress);
        args.sceneProgressChangedCallback?.Invoke(args.sceneId, args.loadMode, progress);
    }

    async Task Unload(Scene scene)
    {
        // The entry is made before the await, so that LoadOnce and UnloadScene can see the unload
        // while it runs.
        try { await (unloadingScenes[scene.Name] = scenes.Unload(scene)); }
        finally { unloadingScenes.Remove(scene.Name); }
    }

    void NotifyUnloaded(Scene scene) => OnSceneUnloaded?.Invoke(scene.Name);
}
