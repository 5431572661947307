using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Sounds;
using Game.StaticData;
using Game.Widgets.Audio;
using Infrastructure.Wiring;
using SkiaSharp;
using static Game.Widgets.Stories.CharacterStoryDialogViewModel;

namespace Game.Widgets.Stories;

/// Shows a dialog with the speaking character and his text. A click anywhere continues.
public sealed class CharacterStoryDialogView : Component
{
    public const float SpeakerHeight = 360;
    const float MouthPlace = .76f, SpeakerShare = .29f, SpeakerWidth = 290, PlateHeight = 34;

    /// The position of the skip button in relation to the centre of the dialog box's upper edge: on the right, or on the left above the name.
    static readonly Vector2 skipsRight = new(255, 74), skipsLeft = new(-255, 112);

    [Inject] readonly IAudioManager audio = null!;
    int shownCharacterId;
    float defaultHeight;
    float? defaultBox;
    bool hasDynamicHeight;

    public required CharacterStoryDialogViewModel ViewModel { get; init; }
    public required Button actionButton { get; init; }
    public required Button skipButton { get; init; }

    /// The mark that shows that a click continues the dialog.
    public required SceneObject nextMark { get; init; }

    /// Darkens the rest of the screen while a character is speaking in a story dialog.
    public required Graphic generalBackground { get; init; }

    /// Contains all parts of a story dialog except for the dark background. Callers can move it to another position.
    public required SceneObject room { get; init; }

    /// Contains the speaking character of a story dialog and what he says.
    public required SceneObject content { get; init; }
    public required SceneObject speakerPlace { get; init; }
    public required SpriteGraphic speech { get; init; }
    public required SpriteGraphic namePlate { get; init; }
    public required Label nameText { get; init; }
    public required Label sayingText { get; init; }

    /// The areas of the screen that are covered by the speaker of a dialog and by his text.
    public IReadOnlyList<SKRect> Places
    {
        get
        {
            var (min, max) = content.PointBounds;
            var (feet, height) = (speakerPlace.PointBounds.Min, SpeakerHeightOn(Object.Size.Y));
            var width = SpeakerWidth * height / SpeakerHeight;
            return [new(min.X, min.Y - PlateHeight, max.X, max.Y), new(feet.X - width / 2, feet.Y - height, feet.X + width / 2, min.Y)];
        }
    }

    /// The height of the character who speaks in a story dialog. He is smaller if the screen is low, to cover less of it.
    public static float SpeakerHeightOn(float stageHeight) => SpeakerHeight * LowStageScaler.ScaleAt(stageHeight);

    /// If true, the height of the dialog box depends on its text. Otherwise, long texts are scaled down.
    public void ToggleDynamicHeight(bool isDynamic)
    {
        hasDynamicHeight = isDynamic;
        FitBox();
    }

    protected override void OnCreate()
    {
        defaultHeight = content.Position.Y;
        Listen(() => ViewModel.OnStateChanged += Refresh, () => ViewModel.OnStateChanged -= Refresh);
        actionButton.Clicked += ViewModel.OnContinueClicked;
        skipButton.Clicked += ViewModel.OnSkipClicked;
        Refresh();
    }

    void Refresh()
    {
        Object.SetActive(ViewModel.ShouldDisplay);
        if (!ViewModel.ShouldDisplay || ViewModel.CurrentState is not { } state) return;
        sayingText.Text = state.CharacterSaying;
        generalBackground.Enabled = !state.ignoreClicks;
        actionButton.Object.SetActive(!state.ignoreClicks);
        skipButton.Object.SetActive(!state.ignoreClicks && !ViewModel.IsSkipButtonHidden);
        nextMark.SetActive(!state.ignoreClicks || state.showNextButton);
        content.Position = new(0, defaultHeight + state.dialogOffset);
        ShowName(ViewModel.CharacterName);
        ShowSpeaker(state.characterId, isRight: state.showDirection == ShowDirectionType.Right);
        FitBox();
        audio.PlayRawClip(Effects.Progress);
    }

    void FitBox()
    {
        defaultBox ??= content.Size.Y;
        var room = sayingText.Object.Size;
        var needed = content.Size.Y - room.Y + sayingText.Measure(room.X).Y + 1;
        content.SizeDelta = content.SizeDelta with { Y = hasDynamicHeight ? Math.Max(needed, defaultBox.Value) : defaultBox.Value };
    }

    void ShowName(string name)
    {
        nameText.Text = name;
        namePlate.Object.SizeDelta = namePlate.Object.SizeDelta with { X = nameText.Preferred.X + SpeechBubbleElements.NameMargin };
        namePlate.Object.SetActive(name != "");
    }

    /// Shows the speaker on one side, looking to the centre, and moves the skip button to the other side.
    void ShowSpeaker(int id, bool isRight)
    {
        speech.Show(new SpeechBubbleBackground(Palette.Ivory, Side.Up, isRight ? MouthPlace : 1 - MouthPlace));
        speakerPlace.Position = speakerPlace.Position with { X = (isRight ? SpeakerShare : -SpeakerShare) * content.Size.X };
        skipButton.Object.Position = isRight ? skipsLeft : skipsRight;
        var scale = SpeakerHeightOn(Object.Size.Y) / SpeakerHeight;
        speakerPlace.Scale = new(isRight ? -scale : scale, scale);
        if (id == shownCharacterId) return;
        shownCharacterId = id;
        speakerPlace.Clear();
        if (id > 0) speakerPlace.Actor(DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(id).CharClass, SpeakerHeight);
    }
}
