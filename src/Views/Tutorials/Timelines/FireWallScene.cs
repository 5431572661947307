using Engine;
using Engine.Animation;
using Engine.Audio;
using Engine.Building;
using Engine.Drawing;
using Game.Shell;
using Game.Sounds;
using Game.Widgets.Audio;

namespace Game.Tutorials.Timelines;

/// Creates the scene with the flames that cover the intro battle at its end. They stay visible until the scene is unloaded.
public static class FireWallScene
{
    public const string Name = IGameSceneManager.FIRE_WALL_EFFECT_SCENE;

    const float Rise = 2.6f;

    [SceneBuilder(Name)]
    public static Animator Build(SceneObject root)
    {
        root.OnCanvas(SortingLayer.UITopFeedback);
        var fire = root.FireWall();
        var roar = root.Add(new AudioSource { Clip = Effects.Fire });
        return root.Add(new Animator { IsUnscaled = true }).State("Rise", new Clip(Rise)
            .Track(share => fire.Position = new(0, -share * (root.Size.Y + FireWallElements.OverflowHeight)), (0, 1), (Rise, 0))
            .Call(.05f, () => roar.CheckAndPlaySFX()));
    }
}
