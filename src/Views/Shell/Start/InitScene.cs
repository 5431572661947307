using Engine;
using Engine.Building;

namespace Game.Shell.Start;

public static class InitScene
{
    [Scene("InitScene")]
    public static GameInitBehavior Build(SceneObject root) => root.Add(new GameInitBehavior());
}
