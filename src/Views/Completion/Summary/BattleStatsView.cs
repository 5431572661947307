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

/// What each of the party has done, beside the best of them.
public sealed class BattleStatsView : DismissiblePopup, IUIControllerView<BattleStatsViewModel>
{
    const float RowStep = 140, Border = 124;

    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly ILocalPlayerProvider players = null!;
    [Inject] readonly CharacterCardOpener cards = null!;

    IReadOnlyList<ICharacter> characters = [];

    public required SceneObject dialog { get; init; }
    public required BattleStatsHeroPanel[] heroPanels { get; init; }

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
        base.OnCreate();
        foreach (var panel in heroPanels)
        {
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

    /// One who has left the army since has no card any more.
    void ShowCard(ICharacter character)
    {
        var staying = characters.Where(one => one.IsDragon == character.IsDragon && players.LocalPlayer!.GetCharacterBySerialId(one.SerialId) is not null)
            .ToList();
        if (staying.Contains(character)) cards.Show(character, staying, CardViewMode.ViewOnly);
    }
}
