using Game.StaticData;
using Infrastructure.Localization;

namespace Game.Widgets.Stories;

/// A dialog and its current line.
public sealed class CharacterStoryDialogViewModel
{
    IReadOnlyList<StoryState> storyStates = [];
    int currentStateIndex;

    public enum ShowDirectionType { Left = 0, Right = 1 }

    /// A line of a dialog. showDirection is the side on which the speaker stands, and dialogOffset moves the dialog up. With a characterId below 1, no
    /// speaker is shown.
    public sealed record StoryState(int characterId, string characterSaying, ShowDirectionType showDirection = ShowDirectionType.Left, float dialogOffset = 0)
    {
        /// The localization key of the line. Null if characterSaying contains the text to show.
        public string? localizationKey { get; init; }
        public string? customContentAddress { get; init; }
        public bool showNextButton { get; init; }

        /// True if the dialog continues automatically or through an action of the player, instead of by a click.
        public bool ignoreClicks { get; init; }

        /// Converts a line of a dialog from the game's content into the state in which the dialog box shows it.
        public static StoryState Of(Tutorials.StoryState line)
            => new(line.characterId, line.characterSaying ?? "", (ShowDirectionType)line.showDirection, line.dialogOffset)
            {
                localizationKey = line.localizationKey,
                customContentAddress = line.customContentAddress,
                showNextButton = line.showNextButton,
                ignoreClicks = line.ignoreClicks,
            };

        public string CharacterSaying => localizationKey?.TryTranslate() ?? characterSaying;
    }

    public event Action? OnStateChanged;
    public event Action? OnFinished;

    public bool ShouldDisplay { get; private set; }
    public bool IsSkipButtonHidden { get; private set; }
    public StoryState? CurrentState => storyStates.ElementAtOrDefault(currentStateIndex);

    public string CharacterName => CurrentState is { characterId: > 0 } state
        ? DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(state.characterId).LocalizedName
        : "";

    public void Init(IReadOnlyList<StoryState> states, bool isSkipButtonHidden = false)
    {
        (storyStates, IsSkipButtonHidden) = (states, isSkipButtonHidden);
        GoTo(0);
    }

    public void OnContinueClicked()
    {
        if (currentStateIndex + 1 < storyStates.Count) GoTo(currentStateIndex + 1);
        else Finish();
    }

    public void OnSkipClicked() => Finish();

    void GoTo(int index)
    {
        (currentStateIndex, ShouldDisplay) = (index, true);
        OnStateChanged?.Invoke();
    }

    void Finish()
    {
        ShouldDisplay = false;
        OnStateChanged?.Invoke();
        OnFinished?.Invoke();
    }
}
