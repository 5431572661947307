/*
 * Stands for a game without tutorials: none is ever playing, so IsBlockingInput, which follows
 * IsTutorialPlaying by default, is false too.
 */
namespace Game.Tutorials;

public sealed class NoTutorials : ITutorialService
{
    public bool IsTutorialPlaying => false;
    public TutorialScreenType AllowedScreenType => TutorialScreenType.None;
}
