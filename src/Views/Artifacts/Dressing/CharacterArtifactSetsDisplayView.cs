using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Widgets.Artifacts;
using Game.Wording.Abilities;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Artifacts.Dressing;

/// The complete sets that a hero wears. Without any, a button explains sets.
public sealed class CharacterArtifactSetsDisplayView : Component
{
    [Inject] readonly IPlayerArtifactsManager artifacts = null!;
    [Inject] readonly IArtifactDataProvider sets = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    readonly List<(int SetId, int Count)> complete = [];
    Action? onNoSetsEquipTooltipPressed;

    public required ArtifactSetCell[] cells { get; init; }
    public required Button noSetsButton { get; init; }

    /// Describes the bonuses of the artifact sets. Null if there is no room for text.
    public Label? bonusText { get; init; }

    /// Creates the view with cells for up to `most` artifact sets. `bonusText` is the label that describes their bonuses. Null if there is no room for text.
    public static CharacterArtifactSetsDisplayView Build(ISceneElement parent, float size, int most = 3, Label? bonusText = null)
    {
        var row = parent.Row(spacing: 4).Center(most * (size + 4), size);
        var none = row.Child("NoSets").Add(new TouchArea()).Center(size, size);
        none.EmptyCell("chestplate", size);
        return row.Object.Add(new CharacterArtifactSetsDisplayView
        {
            cells = [.. Enumerable.Range(0, most).Select(_ => row.ArtifactSetCell(size).Hidden())],
            noSetsButton = none.Clickable().WithHoverTooltip(),
            bonusText = bonusText,
        });
    }

    /// Shows the hero's complete artifact sets. If there are none, explains how to get them, but not if isReadOnly is set, as for heroes of other players.
    public void DisplayForCharacter(ICharacter character, bool isReadOnly, Action onNoSetsEquipTooltipPressed)
    {
        this.onNoSetsEquipTooltipPressed = onNoSetsEquipTooltipPressed;
        ArtifactUtils.GetArtifactSets(character, sets, artifacts, isForDisplay: true, complete);
        noSetsButton.Object.SetActive(complete.Count == 0 && !isReadOnly);
        var index = 0;
        foreach (var (setId, count) in complete)
            for (var i = 0; i < count && index < cells.Length; i++) cells[index++].LoadArtifactSet(sets.GetSetData(setId)!);
        for (var i = 0; i < cells.Length; i++) cells[i].Object.SetActive(i < index);
        bonusText?.Text = complete.Count > 0 ? string.Join("\n\n", complete.Select(Describe)) : isReadOnly
            ? "" : "HeroCard.Artifacts.NoSetsDescription".Translate();
    }

    /// Describes the bonus of an artifact set that the hero wears. Count is the number of complete copies of the set; the bonus counts once for each.
    string Describe((int SetId, int Count) equippedSet)
    {
        if (sets.GetSetData(equippedSet.SetId) is not { } set) return "";
        var times = equippedSet.Count > 1 ? $" (×{equippedSet.Count})" : "";
        return $"{set.LocalizedName.With(':')} {set.BonusStatus.DescriptionWithNoMarkup}{times}";
    }

    protected override void OnCreate() => noSetsButton.Clicked += () => tooltips.ShowTooltipUsingPayload(new(noSetsButton.Object, new()
    {
        Title = "HeroCard.Artifacts.NoSets".Translate(),
        Description = "HeroCard.Artifacts.NoSetsDescription".Translate(),
        BodyButton = new("HeroCard.Artifacts.Equip".Translate(), () => onNoSetsEquipTooltipPressed?.Invoke()),
    }));
}
