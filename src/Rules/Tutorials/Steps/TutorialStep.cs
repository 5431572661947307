namespace Game.Tutorials.Steps;

/// A step of a tutorial. Initialize returns what to show, and Execute waits until the step is completed.
public abstract class TutorialStep
{
    /// The maximum time for which a tutorial step waits for objects that should exist, in milliseconds of game time.
    public const int TIMEOUT = 3000;

    /// After this step the tutorial counts as completed, even if the game is closed.
    public bool isCheckpoint { get; init; }

    /// The tags of objects that are highlighted during the step.
    public IReadOnlyList<string> about { get; init; } = [];

    /// The only type of screen that can open during the step. The next step waits for it.
    public virtual TutorialScreenType AllowedScreenType => TutorialScreenType.None;
    public virtual HandPositions HandPosition => HandPositions.BottomRight;

    /// True if this step of a tutorial needs an object on the screen that is marked with a tag.
    public virtual bool NeedsTaggedObject => false;

    public virtual Task<TutorialsItemData> Initialize(TutorialStepContext context) => Task.FromResult(new TutorialsItemData(HandPosition));
    public virtual Task Execute(TutorialStepContext context) => Task.CompletedTask;
}
