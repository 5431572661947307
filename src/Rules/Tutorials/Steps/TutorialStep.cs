namespace Game.Tutorials.Steps;

/// One beat of a lesson, as it is written. First it says what is to be seen, then it waits until that is done.
public abstract class TutorialStep
{
    /// So many milliseconds of the game's time a step looks for something that should be there.
    public const int TIMEOUT = 3000;

    /// Whoever has come as far as this has had the lesson, also if the game ends now.
    public bool isCheckpoint { get; init; }

    /// Tags of what the player is to look at meanwhile.
    public IReadOnlyList<string> about { get; init; } = [];

    /// The one kind of screen that may open now, and that the next step waits for.
    public virtual TutorialScreenType AllowedScreenType => TutorialScreenType.None;
    public virtual HandPositions HandPosition => HandPositions.BottomRight;

    /// It can only be played on something that has a tag.
    public virtual bool NeedsTaggedObject => false;

    public virtual Task<TutorialsItemData> Initialize(TutorialStepContext run) => Task.FromResult(new TutorialsItemData(HandPosition));
    public virtual Task Execute(TutorialStepContext run) => Task.CompletedTask;
}
