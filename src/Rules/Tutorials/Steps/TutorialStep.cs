namespace Game.Tutorials.Steps;

/// A step of a tutorial. Initialize returns what to show, and Execute waits until the step is completed.
public abstract class TutorialStep
{
    /// The maximum time for which a tutorial step waits for objects that should exist, in milliseconds of game time.
    public const int TIMEOUT = 3000;

    /// After this step the tutorial counts as completed, even if the game is closed.
    public bool isCheckpoint { get; init; }

    /// The tags of objects that are highlighted during this step of a tutorial.
    public IReadOnlyList<string> about { get; init; } = [];

    /// The only type of screen that can open during this step of a tutorial. The next step waits until it is open. With None, the type of the previous step
    /// stays allowed, and the next step doesn't wait.
    public virtual TutorialScreenType AllowedScreenType => TutorialScreenType.None;
    public virtual HandPositions HandPosition => HandPositions.BottomRight;

    /// True if this step of a tutorial needs an object on the screen that is marked with a tag.
    public virtual bool NeedsTaggedObject => false;

    public virtual Task<TutorialsItemData> Initialize(TutorialStepContext context) => Task.FromResult(new TutorialsItemData(HandPosition));
    public virtual Task Execute(TutorialStepContext context) => Task.CompletedTask;
}
