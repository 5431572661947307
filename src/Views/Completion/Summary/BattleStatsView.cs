/*
 * Shows one panel per member of the party, with bars that are measured against the highest values
 * in the view model. `OnCreate` attaches the click handlers once, and `UpdatePayload` can then
 * fill the same panels again for other data. Clicks on a hero open his card, clicks on a bar
 * explain its value.
 */
using Engine;
using Game.Characters;
using Game.Completion.Counts;
using Game.Empire;
using Game.Heroes.Card;
using Game.Heroes.Lists;
using Game.Kit.Surfaces;
using Game.Players;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Screens.Tooltips;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Completion.Summary;

/// Compares what each member of the party has achieved in the battle.
public sealed class BattleStatsView : ModalPopup, IUIControllerView<BattleStatsViewModel>
{
    /// <summary>
    /// A step is the row's height of 130 plus the column's spacing of 10, both set in
    /// `BattleStatsScene`, so they have to change together. Four members give 124 + 4 * 140 = 684.
    /// </summary>
    const float RowStep = 140, Border = 124;

    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly CharacterCardOpener cards = null!;

    IReadOnlyList<ICharacter> characters = [];

    public required SceneObject dialog { get; init; }
    public required BattleStatsHeroPanel[] heroPanels { get; init; }

    /// <summary>
    /// Rows beyond the number of panels are dropped, and panels beyond the number of rows are
    /// hidden. `characters` keeps the order of the rows, so one index serves both.
    /// </summary>
    public void UpdatePayload(BattleStatsViewModel viewModel)
    {
        characters = [.. viewModel.Rows.Take(heroPanels.Length).Select(row => row.Character)];
        dialog.SizeDelta = dialog.SizeDelta with { Y = Border + characters.Count * RowStep };
        foreach (var (i, panel) in heroPanels.Index())
        {
            panel.Object.SetActive(i < characters.Count);
            if (i < characters.Count) panel.Init(characters[i], viewModel.Rows[i].Stats, viewModel.MaxStats);
        }
    }

    protected override void OnCreate()
    {
        foreach (var panel in heroPanels)
        {
            // The character is read at the click, since the panel may have been filled anew. Only
            // panels with a character are active, which justifies the `!`.
            panel.heroCell.Button.Clicked += () => ShowCard(panel.heroCell.Character!);
            foreach (var bar in panel.bars) bar.button.Clicked += () => Explain(bar);
        }
    }

    void Explain(BattleStatBar bar) => tooltips.ShowTooltipUsingPayload(new(bar.Object, new()
    {
        Title = $"BattleStats.{bar.stat.Name}Title".Translate(),
        Description = $"BattleStats.{bar.stat.Name}Message".Translate(),
        TitleImage = new IconPicture(bar.stat.Icon),
    }));

    /// Shows a character's details, unless he has left the army since the battle.
    void ShowCard(ICharacter character)
    {
        // The card gets a list of the same kind, either dragons or the others, reduced to those
        // the player still has.
        var staying = characters.Where(one => one.IsDragon == character.IsDragon && players.LocalPlayer!.GetCharacterBySerialId(one.SerialId) is not null)
            .ToList();
        if (staying.Contains(character)) cards.Show(character, staying, CardViewMode.ViewOnly);
    }
}
