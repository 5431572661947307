using Engine;
using Engine.Animation;
using Engine.Audio;
using Game.Shell;
using Game.Widgets.Audio;
using Infrastructure.Assets;
using Infrastructure.Wiring;

namespace Game.Tutorials.Timelines;

/// Plays a cutscene with its own scene and music, and closes it at the end.
public sealed class TimelineManager : Component
{
    [Inject] readonly CutsceneNavigator flow = null!;
    [Inject] readonly IAudioManager audio = null!;

    bool allowsSkip = true;

    public required string cutsceneName { get; init; }

    /// The animation of the cutscene, which ends with the animation's last state.
    public required Animator director { get; init; }

    /// The position in seconds to which skipping jumps. If less than 1, skipping ends the cutscene.
    public int skipToPoint { get; init; }

    public AssetRef<Sound>? bgmRef { get; init; }
    public bool backToMapOnFinish { get; init; } = true;
    public string? SceneToMoveTo { get; init; }
    public GameSceneLoadMode SceneLoadMode { get; init; } = GameSceneLoadMode.AdditiveDeactivateOthersUnloadActive;

    /// Skips the cutscene. If its last part can't be skipped, continues with that part.
    public void SkipRequested()
    {
        if (!allowsSkip) return;
        if (skipToPoint < 1)
        {
            director.Stop();
            return;
        }
        allowsSkip = false;
        director.Play(director.Current!, skipToPoint);
    }

    protected override void OnCreate()
    {
        director.Ended += Finish;
        foreach (var source in Object.GetAll<AudioSource>(includeInactive: true)) source.CheckShouldMute();
    }

    protected override void OnEnable()
    {
        if (!bgmRef.IsEmpty()) audio.PushMusic(bgmRef, cutsceneName);
    }

    protected override void OnDisable()
    {
        if (!bgmRef.IsEmpty()) audio.PopMusic(bgmRef, cutsceneName);
    }

    void Finish()
    {
        allowsSkip = false;
        flow.handleCutsceneFinished(new(cutsceneName, Object.Scene!.Name)
        {
            SceneToMoveTo = SceneToMoveTo,
            SceneLoadMode = SceneLoadMode,
            backToMapOnFinish = backToMapOnFinish
        });
    }
}
