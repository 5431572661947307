using Engine.Drawing;
using Engine.Input;
using Infrastructure.Device;
using Infrastructure.Wiring;

namespace Engine.Platform;

/// The parts of a running game that exist with or without a window: scene, stage, input, services.
public class GameContext
{
    public GameContext(IOperatingSystemServices platformServices)
    {
        Scene = new("Game", new FrameLoop()) { Services = Services };
        Scene.Root.Add(new Canvas());
        Stage = new(Scene);
        Touches = new(Stage);
        Keyboard = new(Scene.Loop, Touches);
        Services.BindInstance(Scene);
        Services.BindInstance(Scene.Loop);
        Services.BindInstance(Stage);
        Services.BindInstance(Touches);
        Services.BindInstance(Keyboard);
        Services.BindInstance(Application);
        Services.BindInstance(platformServices);
    }

    /// Services that live as long as the game.
    public Container Services { get; } = new("Project");
    public Application Application { get; } = new();
    public Scene Scene { get; }
    public Stage Stage { get; }
    public TouchDispatcher Touches { get; }
    public Keyboard Keyboard { get; }
    public AutomationInspector StageInspector => new(Stage, Touches);
}
