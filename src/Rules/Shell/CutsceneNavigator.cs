/*
 * Loads a cutscene as an additional scene and, when it has finished, follows its
 * CutsceneEndOptions before raising onCutsceneFinished.
 */
using Infrastructure.Waiting;

namespace Game.Shell;

/// Shows cutscenes that are separate scenes, and leaves them afterwards.
public sealed class CutsceneNavigator(IGameSceneManager scenes)
{
    public event Action<string>? onCutsceneFinished;

    /// <summary>
    /// Stays true once a cutscene was requested.
    /// </summary>
    public bool didShowCutscene { get; private set; }

    public void ShowCutscene(string cutsceneName)
    {
        didShowCutscene = true;
        scenes.LoadScene(cutsceneName, GameSceneLoadMode.AdditiveDeactivateOthers).Forget();
    }

    public void handleCutsceneFinished(CutsceneEndOptions end)
    {
        // A next scene takes precedence over backToMapOnFinish. Loading is only started here, so
        // listeners may be called before it is complete.
        if (!string.IsNullOrEmpty(end.SceneToMoveTo)) scenes.LoadScene(end.SceneToMoveTo, end.SceneLoadMode).Forget();
        else if (end.backToMapOnFinish) scenes.UnloadScene(end.sceneName).Forget();
        onCutsceneFinished?.Invoke(end.cutsceneName);
    }
}
