/*
 * Builds scenes, keeps the list of loaded ones and takes them down again, running the work on the
 * game scene's loop. Load builds the objects, draws their graphics, waits until the operation
 * allows activation, unloads the others for a single scene, then lets Join bind the services and
 * add the scene. The caller gets the result or the failure through the SceneLoadOperation.
 */
using Engine.Building;
using Infrastructure.Wiring;

namespace Engine;

/// Loads scenes by name into the running game, and unloads them.
public sealed class Scenes(Scene gameScene, SceneBuilderRegistry sceneBuilderRegistry, InstallerSet installers)
{
    readonly List<Scene> loaded = [];

    /// All loaded scenes, in the order of loading.
    public IReadOnlyList<Scene> All => loaded;

    /// The active scene: the last loaded one, unless another was chosen.
    public Scene? Active { get; private set; }

    /// The last scene that replaced all others.
    public Scene? Main { get; private set; }

    public event Action<Scene>? Loaded;

    /// Raised before a scene is unloaded.
    public event Action<Scene>? Leaving;
    public event Action<Scene>? Unloaded;

    public Scene? Find(string? name) => loaded.Find(scene => scene.Name == name);

    public SceneLoadOperation Load(string name, SceneLoadOptions? options = null)
    {
        var load = new SceneLoadOperation();
        gameScene.Loop.Begin(() => Load(name, options ?? new(), load));
        return load;
    }

    /// <summary>
    /// The removal decides who unloads: a second call for the same scene finds nothing to remove
    /// and returns a completed task, even while the first is still running.
    /// </summary>
    public Task Unload(Scene scene) => loaded.Remove(scene) ? gameScene.Loop.Begin(() => End(scene)) : Task.CompletedTask;

    async Task End(Scene scene)
    {
        if (Active == scene) Active = loaded.LastOrDefault();
        gameScene.Loop.Guard(() => Leaving?.Invoke(scene));
        scene.Root.Destroy();
        // Destroyed objects count as part of the tree until the frame ends, so the services are
        // disposed only afterwards.
        await gameScene.Loop.EndOfFrame();
        gameScene.Loop.Guard(() => scene.Services?.Dispose());
        gameScene.Loop.Guard(() => Unloaded?.Invoke(scene));
    }

    public bool Activate(string name)
    {
        if (Find(name) is not { } scene) return false;
        Active = scene;
        return true;
    }

    async Task Load(string name, SceneLoadOptions options, SceneLoadOperation load)
    {
        try
        {
            var root = new SceneObject(name).Fill();
            var view = sceneBuilderRegistry.Build(name, root);
            await Prepare(root, load);
            await load.Allowed;
            // Unload removes from the list while Select runs, so this needs the copy. The old
            // scenes stay until the new one is prepared and allowed.
            if (options.IsSingle) await Task.WhenAll(loaded.ToArray().Select(Unload));
            load.End(Join(root, view, options));
        }
        catch (Exception e) { load.Fail(e); }
    }

    /// Draws the scene's graphics in advance, while the player still sees something else.
    Task Prepare(SceneObject root, SceneLoadOperation load)
    {
        // This temporary scene gives the objects the game's size for drawing; Join later adds the
        // same root to the final scene.
        var loadingScene = new Scene(root.Name, gameScene.Loop, gameScene.Pictures) { WindowSize = gameScene.WindowSize };
        loadingScene.Root.SizeDelta = gameScene.Root.Size;
        loadingScene.Root.Add(root);
        return GraphicsPreloader.Draw(root, progress => load.Progress = progress);
    }

    Scene Join(SceneObject root, Component view, SceneLoadOptions options)
    {
        var services = new Container(root.Name, options.Parent ?? gameScene.Services);
        var scene = new Scene(root.Name, gameScene.Loop, gameScene.Pictures) { Services = services };
        try
        {
            options.Bindings?.Invoke(services);
            services.BindInstance(view.GetType(), view);
            installers.Install(services);
            options.Ready?.Invoke(services);
            scene.Root.Fill().Add(root);                          // injects services into all components, even hidden ones
            services.Start();
        }
        catch
        {
            // The scene isn't in the list or the game's tree yet. The exception goes on to Load,
            // which hands it to Fail.
            services.Dispose();
            throw;
        }
        gameScene.Root.Add(scene.Root);
        loaded.Add(scene);
        Active = scene;
        if (options.IsSingle) Main = scene;
        gameScene.Loop.Guard(() => Loaded?.Invoke(scene));
        return scene;
    }
}
