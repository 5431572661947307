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

/// The sets that a hero wears complete, each as often as he does. Without any, it tells what they are good for.
public sealed class CharacterArtifactSetsDisplayView : Component
{
    [Inject] readonly IPlayerArtifactsManager artifacts = null!;
    [Inject] readonly IArtifactDataProvider sets = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    readonly List<(int SetId, int Count)> complete = [];
    Action? onNoSetsEquipTooltipPressed;

    public required ArtifactSetCell[] cells { get; init; }
    public required Button noSetsButton { get; init; }

    /// In words, where there is room for them.
    public Label? bonusText { get; init; }

    /// So many at most, side by side. The button that stands for none is as small as they are.
    public static CharacterArtifactSetsDisplayView Build(ISceneElement at, float size, int most = 3, Label? bonusText = null)
    {
        var row = at.Row(spacing: 4).Center(most * (size + 4), size);
        var none = row.Child("NoSets").Add(new TouchArea()).Center(size, size);
        none.EmptyCell("chestplate", size);
        return row.Object.Add(new CharacterArtifactSetsDisplayView
        {
            cells = [.. Enumerable.Range(0, most).Select(_ => row.ArtifactSetCell(size).Hidden())],
            noSetsButton = none.Clickable().WithHoverTooltip(),
            bonusText = bonusText,
        });
    }

    /// Somebody else's hero shows no empty row.
    public void DisplayForCharacter(ICharacter character, bool isReadOnly, Action onNoSetsEquipTooltipPressed)
    {
        this.onNoSetsEquipTooltipPressed = onNoSetsEquipTooltipPressed;
        ArtifactUtils.GetArtifactSets(character, sets, artifacts, isForDisplay: true, complete);
        noSetsButton.Object.SetActive(complete.Count == 0 && !isReadOnly);
        var place = 0;
        foreach (var (setId, count) in complete)
            for (var i = 0; i < count && place < cells.Length; i++) cells[place++].LoadArtifactSet(sets.GetSetData(setId)!);
        for (var i = 0; i < cells.Length; i++) cells[i].Object.SetActive(i < place);
        bonusText?.Text = complete.Count > 0 ? string.Join("\n\n", complete.Select(Describe)) : isReadOnly
            ? "" : "HeroCard.Artifacts.NoSetsDescription".Translate();
    }

    /// Who wears a set several times has its bonus as often.
    string Describe((int SetId, int Count) worn)
    {
        if (sets.GetSetData(worn.SetId) is not { } set) return "";
        var times = worn.Count > 1 ? $" (×{worn.Count})" : "";
        return $"{set.LocalizedName.With(':')} {set.BonusStatus.DescriptionWithNoMarkup}{times}";
    }

    protected override void OnCreate() => noSetsButton.Clicked += () => tooltips.ShowTooltipUsingPayload(new(noSetsButton.Object, new()
    {
        Title = "HeroCard.Artifacts.NoSets".Translate(),
        Description = "HeroCard.Artifacts.NoSetsDescription".Translate(),
        BodyButton = new("HeroCard.Artifacts.Equip".Translate(), () => onNoSetsEquipTooltipPressed?.Invoke()),
    }));
}
