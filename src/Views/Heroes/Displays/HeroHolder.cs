/*
 * Shows a character's avatar on a stage, with optional texts and icons. Build creates the
 * elements; InitFromPool then stores the options and the character, decides what is visible, fills
 * in the texts and awaits the avatar, optionally followed by a celebration. RefreshDisplayedInfo
 * and the click handler read the stored options, so they follow the latest InitFromPool call. The
 * animation methods do nothing while the avatar has no animations.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Kit;
using Game.PartySelection;
using Game.Wording;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Game.Heroes.Displays;

/// Displays an animated character on a pedestal, optionally with name, level, stars, class and power.
public sealed class HeroHolder : Component
{
    const int FramesBeforeCelebration = 5;
    /// <summary>
    /// Scales the shadow of big characters: a holder 200 wide has a shadow 140 wide, which becomes
    /// 224.
    /// </summary>
    const float BigShadow = 1.6f;
    /// <summary>
    /// Shared by the shadows of all holders, so no single holder may change or dispose it.
    /// </summary>
    static readonly SKPaint shade = new() { Color = RgbColor.Ink.Alpha(.3), IsAntialias = true };

    [Inject] readonly IHeroesMemoryPool pool = null!;
    /// <summary>
    /// The defaults show no texts and have no callback, so the object can be used before the first
    /// InitFromPool.
    /// </summary>
    Options options = new();
    ICharacter? shown;

    /// The elements to show with the character, and how it appears.
    public sealed record Options
    {
        public Vector2 position { get; init; }
        public float scale { get; init; } = 1;
        public bool showStage { get; init; }
        public bool showPower { get; init; }
        public bool showName { get; init; }
        public bool showLevel { get; init; }
        public bool showStars { get; init; }
        public bool showClass { get; init; }
        public bool shouldCelebrate { get; init; }
        public bool shouldFadeIn { get; init; } = true;
        public Action<ICharacter>? onClick { get; init; }
    }

    public required LoadCharacterAvatar loadCharacterAvatar { get; init; }
    public required Button button { get; init; }
    public required HeroStage heroStage { get; init; }
    public required SceneObject shadow { get; init; }
    public required Label nameText { get; init; }
    public required Label levelText { get; init; }
    public required Power power { get; init; }
    public required CharacterStars characterStars { get; init; }
    public required CharacterClassAndTypeIcon characterClassAndTypeIcon { get; init; }
    /// <summary>
    /// Read by InitFromPool, which passes the opposite as `shouldLookRight`. Setting it doesn't
    /// turn an avatar that is already loaded.
    /// </summary>
    public bool lookLeft { get; set; } = true;
    public HeroAnimations? Animations => loadCharacterAvatar.HeroAnimations;

    /// Creates the display of a character on a pedestal. The character stands on its lower edge, and the texts about him are below it.
    public static HeroHolder Build(ISceneElement parent, float width, float height, float textSize = 21, float gap = 4)
    {
        var root = parent.Child("HeroHolder").Add(new TouchArea()).Center(width, height);
        // An anchor without size on the lower edge. The stage, the shadow, the avatar and the
        // class icon hang on it, so they keep their positions to each other whatever the height.
        var feet = root.Child("Feet").Bottom(0, 0);
        var stage = HeroStage.Build(feet.Child("Stage").Move(y: -10), width);
        var shadow = feet.Paint("Shadow", static (canvas, size) => canvas.DrawOval(SKRect.Create(size.X, size.Y), shade)).Center(width * .7f, width * .21f);
        var slot = feet.Child("Avatar").Add(new LoadCharacterAvatar());
        // Its children are created in the initializer below as stars, name, level and power. C#
        // evaluates an initializer in written order, so moving those assignments changes the order
        // in which the column receives them.
        var words = root.Child("Words").Add(new Column { Align = Align.Start }).Below(width, 0, gap);
        return root.Object.Add(new HeroHolder
        {
            loadCharacterAvatar = slot,
            button = root.Touchable().WithClickSound(),
            heroStage = stage,
            shadow = shadow.Object,
            characterClassAndTypeIcon = feet.Child("Corner").Move(x: width * -.36f, y: textSize * .4f).ClassIcon(textSize * 1.4f),
            characterStars = words.RankStars(textSize * .95f).Center(width, textSize),
            nameText = words.Text("", TextStyles.Bright(textSize)).AutoSize(textSize * .7f).Center(width * 1.4f, textSize * 1.4f),
            levelText = words.Text("", TextStyles.Bright(textSize)).AutoSize(textSize * .7f).Center(width, textSize * 1.4f),
            power = words.Power(TextStyles.Bright(textSize)).Center(width, textSize * 1.5f),
        });
    }

    /// Shows a character, or an empty pedestal for null. The avatar is returned to the pool together with all others of this tag.
    public async Task InitFromPool(CancellationToken token, string poolTag, ICharacter? character, Options wanted)
    {
        (options, shown) = (wanted, character);
        Object.SetActive(true);
        heroStage.SetDefaultColorForCharacter(character);
        heroStage.SetStageColor(wanted.showStage ? HeroStage.PlatformSelectionType.Default : HeroStage.PlatformSelectionType.None);
        shadow.SetActive(character != null);
        // The pattern is false for null too, so an empty pedestal gets scale 1 again after a big
        // character.
        shadow.Scale = new(character is { BaseData.IsBigCharacter: true } ? BigShadow : 1);
        nameText.Object.SetActive(character != null && wanted.showName);
        levelText.Object.SetActive(character != null && wanted.showLevel);
        power.Object.SetActive(character != null && wanted.showPower);
        characterStars.Object.SetActive(character != null && wanted.showStars);
        characterClassAndTypeIcon.Object.SetActive(character != null && wanted.showClass);
        // A click needs both a character and a callback. The handler in OnCreate relies on this
        // when it treats `shown` as not null.
        button.Interactable = character != null && wanted.onClick != null;
        if (character == null)
        {
            // Without this, a reused holder would keep the avatar of its previous character.
            loadCharacterAvatar.ClearCharacter();
            return;
        }

        // Done before the await, so the texts don't have to wait for the avatar.
        RefreshDisplayedInfo(character);
        await loadCharacterAvatar.LoadFromPool(
            token, pool, character.BaseId, poolTag, character, shouldLookRight: !lookLeft, wanted.scale, wanted.position, shouldFadeIn: wanted.shouldFadeIn);
        // The token is checked after each await, since the caller may have cancelled in the
        // meantime, for example to show another character. The celebration is then skipped without
        // an exception from here.
        if (!wanted.shouldCelebrate || token.IsCancellationRequested) return;
        await Loop.Frames(FramesBeforeCelebration);
        if (!token.IsCancellationRequested) TriggerCelebrateOnce();
    }

    /// <summary>
    /// Updates only what the latest options enable and leaves visibility and avatar alone, so it
    /// suits a change of level or power in the character already shown.
    /// </summary>
    public void RefreshDisplayedInfo(ICharacter character)
    {
        if (options.showName) nameText.Text = character.DisplayName;
        if (options.showLevel) levelText.Text = $"{GameConsts.GeneralStrings.LevelShort} {character.DisplayLevel}";
        if (options.showPower) power.DisplayPower(character.Power);
        if (options.showStars) characterStars.Init(character);
        if (options.showClass) characterClassAndTypeIcon.UpdateIcon(character);
    }

    public void TriggerCelebrateOnce() => Animations?.TriggerCelebrateOnce();

    public void SetIdleAnimationVariant(IdleAnimationVariant variant) => Animations?.SetIdleVariant(variant);

    public void SetTrainingAnimation(bool isTraining) => Animations?.SetIsTraining(isTraining);

    /// <summary>
    /// Attached once. It reads `options` and `shown` at the click, so a reused holder calls the
    /// latest callback with the latest character.
    /// </summary>
    protected override void OnCreate() => button.Clicked += () => options.onClick?.Invoke(shown!);
}
