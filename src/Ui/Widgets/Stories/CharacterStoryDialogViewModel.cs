using Game.StaticData;
using Infrastructure.Localization;

namespace Game.Widgets.Stories;

/// A short conversation, and how far it has come.
public sealed class CharacterStoryDialogViewModel
{
    IReadOnlyList<StoryState> storyStates = [];
    int currentStateIndex;

    public enum ShowDirectionType { Left = 0, Right = 1 }

    /// What one of them says. Nobody speaks below id 1.
    public sealed record StoryState(int characterId, string characterSaying, ShowDirectionType showDirection = ShowDirectionType.Left, float dialogOffset = 0)
    {
        /// Of a text of the game; without one, the words stand as they are.
        public string? localizationKey { get; init; }
        public string? customContentAddress { get; init; }
        public bool showNextButton { get; init; }

        /// Goes on by itself, or by what the player does elsewhere.
        public bool ignoreClicks { get; init; }

        /// As it is written in the tables.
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

    void GoTo(int place)
    {
        (currentStateIndex, ShouldDisplay) = (place, true);
        OnStateChanged?.Invoke();
    }

    void Finish()
    {
        ShouldDisplay = false;
        OnStateChanged?.Invoke();
        OnFinished?.Invoke();
    }
}
