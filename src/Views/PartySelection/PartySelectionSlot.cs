/*
 * Shows one place of the party, for a hero or for the dragon, and passes its input on without
 * changing the party itself. Build arranges the parts around the character's feet, and Show fills
 * them, as often as needed; each call sets or hides what the previous one left.
 * PartySelectionSlotsContainer calls Show first and then loads the avatar for Character.
 * PartySelectionView attaches its handlers to the buttons and to OnEquipRequested.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Arena;
using Game.Artifacts.Dressing;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Heroes.Displays;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Toggles;
using Infrastructure.Localization;
using static Game.PartySelection.HeroStage;

namespace Game.PartySelection;

/// A place in the party. The character's data are shown immediately, the character itself when it is loaded.
public sealed class PartySelectionSlot : Component
{
    /// Raised when a hero without artifact sets is clicked to equip him.
    public event Action<ICharacter>? OnEquipRequested;

    public required HeroStage stage { get; init; }
    public required LoadCharacterAvatar loadCharacterAvatar { get; init; }
    public required LongPressButton button { get; init; }
    public required SceneObject plus { get; init; }
    public required Label trainingNotice { get; init; }
    public required SceneObject slotLockedOverlay { get; init; }
    public required SceneObject characterDetails { get; init; }
    public required CharacterClassAndTypeIcon classIcon { get; init; }
    public required CharacterStars characterStars { get; init; }
    public required Label levelText { get; init; }
    public required Button infoButton { get; init; }
    public required CharacterArtifactSetsDisplayView artifactSetsView { get; init; }
    public required SeasonalBuffButtonView seasonalBuffButtonView { get; init; }

    /// <summary>
    /// Set by Show, null for an empty place. The click handlers are attached once and read it at
    /// the time of the click, so they act on the character shown then.
    /// </summary>
    public ICharacter? Character { get; private set; }

    /// Creates the slot with the character's feet at the origin.
    public static PartySelectionSlot Build(SceneObject place, float width)
    {
        place.Paint(new SpotlightPicture()).Center(width, 236, y: 100);
        var stand = HeroStage.Build(place, width).Move(y: -10);
        var plus = place.Icon("plus", 40).Bobs(height: 6, seconds: 1.2f).Object;
        // Remains empty here. PartySelectionSlotsContainer loads the character into it after Show.
        var feet = place.Child("Feet").Add(new LoadCharacterAvatar());
        // With a hero's width of 99 the area is 105 wide, less than the 109 between two places, so
        // neighbours don't overlap. It spans y = -43 to 167 and thus leaves the info plate, at
        // -108 to -64, to its own button.
        var area = place.Child(place.Name).Add(new TouchArea()).Center(width + 6, 210, y: 62);
        // Groups the parts that need a character, so that Show can hide them together.
        var details = place.Child("Details");
        var plate = details.Child("Info").Add(new TouchArea()).Center(100, 44, y: -86);
        plate.Paint(new CaptionBackground()).Center(98, 30);
        plate.Icon("info", 28).Right(x: 2);
        return place.Add(new PartySelectionSlot
        {
            stage = stand,
            loadCharacterAvatar = feet,
            button = (LongPressButton)area.Clickable(new LongPressButton()),
            plus = plus,
            trainingNotice = place.Text("", TextStyles.Pale(20)).Wrapped().AutoSize(13).Center(width + 6, 66, y: -66),
            slotLockedOverlay = place.Icon("lock", 46).Move(y: 10).Object,
            characterDetails = details,
            classIcon = details.ClassIcon(34).Move(x: 14 - width / 2, y: -20),
            characterStars = details.RankStars(size: 19).Center(width, 20, y: -54),
            levelText = plate.Text("", TextStyles.Bright(20)).AutoSize(13).Left(68, 28, x: 6),
            infoButton = plate.Clickable(),
            artifactSetsView = CharacterArtifactSetsDisplayView.Build(details, size: 40, most: 2).Move(y: -126),
            seasonalBuffButtonView = details.SeasonalBuffButton().Center(42, 42, x: width / 2 - 22, y: -16),
        });
    }

    /// <summary>
    /// isNext marks the place that the next hero will take and has no effect on an occupied one.
    /// trainee only gives his name to the notice and doesn't become the slot's Character. Without a
    /// season the buff button is hidden.
    /// </summary>
    public void Show(ICharacter? character, bool isNext, bool isLocked, ISeasonalArenaStatusesProvider? season, ICharacter? trainee = null)
    {
        Character = character;
        stage.SetDefaultColorForCharacter(character);
        // A lock takes precedence over isNext. An occupied place with isNext set still gets
        // Default.
        stage.SetStageColor(isLocked ? PlatformSelectionType.Disabled : isNext && character is null
            ? PlatformSelectionType.Selected : PlatformSelectionType.Default);
        plus.SetActive(isNext && character is null);
        trainingNotice.Text = trainee is null ? "" : "PreBattle.AwayTraining".Translate(("name", trainee.DisplayName));
        slotLockedOverlay.SetActive(isLocked);
        button.Interactable = !isLocked;
        characterDetails.SetActive(character is not null);
        characterStars.Init(character);
        // The remaining parts are children of characterDetails, which is hidden now, so they may
        // keep the previous character's values.
        if (character is null) return;
        classIcon.UpdateIcon(character);
        // The dot is trimmed and added again to appear exactly once: both "Lv." and "Lv" result in
        // "LV. 12" at level 12.
        levelText.Text = $"{"LevelShort".Translate().InCapitals().TrimEnd('.')}. {character.DisplayLevel}";
        if (artifactSetsView.Object.SetActiveState(!character.IsDragon))     // dragons have no artifacts
            artifactSetsView.DisplayForCharacter(character, isReadOnly: false, () => OnEquipRequested?.Invoke(character));
        // Null without a season as well as for a character without a status, and both hide the
        // button. A buff that isn't null therefore implies a season, on which the two ! below
        // rely.
        var buff = season?.GetSeasonalArenaStatusType(character);
        if (seasonalBuffButtonView.Object.SetActiveState(buff is not null)) seasonalBuffButtonView.Init(buff!.Value, season!.GetStatusForCharacter(character));
    }
}
