using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData;
using Game.Tutorials.Intros;
using Game.Widgets.Stories;

namespace Game.Tutorials;

/// A dialog in which a character explains something, optionally with a picture.
public sealed class TutorialDialog : Component
{
    const float CUSTOM_CONTENT_SCALE = .8f;

    IReadOnlyList<CharacterStoryDialogViewModel.StoryState> storyStates = [];
    int storyIndex;

    /// Raised when the player continues to the last line of the tutorial's dialog.
    public event Action? OnLastStoryState;

    /// The speaker of the tutorial and his text. Each line of the dialog can define how far they are moved up, as a share of the screen's height.
    public required SceneObject dialog { get; init; }
    public required SpriteGraphic characterImage { get; init; }
    public required Label name { get; init; }
    public required Label saying { get; init; }
    public required SceneObject next { get; init; }
    public required SceneObject customContent { get; init; }
    public required Button clickCatcher { get; init; }

    public void Init(IReadOnlyList<CharacterStoryDialogViewModel.StoryState> storyStates)
    {
        if (storyStates.Count == 0) return;
        (this.storyStates, storyIndex) = (storyStates, 0);
        next.SetActive(storyStates is not [{ showNextButton: false }]);
        clickCatcher.Object.SetActive(storyStates.Count > 1);
        SetStoryState();
    }

    protected override void OnCreate() => clickCatcher.Clicked += () =>
    {
        storyIndex++;
        SetStoryState();
        if (storyIndex != storyStates.Count - 1) return;
        next.SetActive(false);
        clickCatcher.Object.SetActive(false);
        OnLastStoryState?.Invoke();
    };

    void SetStoryState()
    {
        var (line, before) = (storyStates[storyIndex], storyStates.ElementAtOrDefault(storyIndex - 1));
        saying.Text = line.CharacterSaying.Replace(@"\n", "\n");
        dialog.Position = dialog.Position with { Y = Object.Size.Y * line.dialogOffset };
        if (line.characterId > 0 && line.characterId != before?.characterId)
        {
            var speaker = DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(line.characterId);
            characterImage.Show(new RoundPortrait(speaker.CharClass, Palette.Blue));
            name.Text = speaker.LocalizedName;
        }
        customContent.Clear();
        customContent.SetActive(!string.IsNullOrEmpty(line.customContentAddress));
        if (!customContent.ActiveSelf) return;
        var picture = customContent.Child("Picture").Fill();
        IntroPictureBuilder.AddTo(picture, line.customContentAddress!, Palette.Blue);
        picture.Scale = new(CUSTOM_CONTENT_SCALE);
    }
}
