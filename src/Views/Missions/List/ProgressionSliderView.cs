using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Pools;
using Game.Rewards;
using Infrastructure.Localization;

namespace Game.Missions.List;

/// Above the Path: its chapter, how far the player has come, and a bar for each section. Only the one under way is long.
public sealed class ProgressionSliderView : Component
{
    const float Width = 608, ShortBar = 18;

    TemplateListItemManager<ProgressionSectionSliderView> Sections => field ??= new(new(ProgressionSectionSliderView.Build), slidersContainer, poolSize: 4);

    public required Label TitleText { get; init; }
    public required Label Counter { get; init; }
    public required SceneObject slidersContainer { get; init; }

    public void Init(string? titleTerm, IReadOnlyList<ProgressionSectionModel> sections, Action<int, RewardCell> onRewardPressed)
    {
        TitleText.Text = (string.IsNullOrEmpty(titleTerm) ? "Missions.Path" : titleTerm).Translate();
        Counter.Text = $"{sections.Sum(section => section.claimedQuestsCount)}/{sections.Sum(section => section.sectionQuestsCount)}";

        var current = sections.Index().FirstOrDefault(section => !section.Item.didFinishAllQuestsInSection, (sections.Count - 1, default)).Item1;
        var x = 0f;
        foreach (var (place, model) in sections.Index())
        {
            var section = Sections.GetOrCreateItem(place);
            var width = ProgressionSectionSliderView.CellSize + (place == current ? Width - sections.Count * ProgressionSectionSliderView.CellSize - (sections.Count - 1) * ShortBar : ShortBar);
            section.Left(width, x: x);
            section.Init(model, cell => onRewardPressed(place, cell));
            section.Object.SetActive(true);
            x += width;
        }
        foreach (var surplus in Sections.Items.Skip(sections.Count)) surplus.Object.SetActive(false);
    }

    internal static ProgressionSliderView Build(IPlaced at)
    {
        var panel = at.Paint(new DarkPanel()).Fill();
        panel.Object.Name = "Path";
        return panel.Object.Add(new ProgressionSliderView
        {
            TitleText = panel.Text("", Letters.Title(34)).Aligned(Align.Start).AutoSize(18).TopLeft(470, 48, x: 26, y: 10),
            Counter = panel.Text("", Letters.Bright(27)).Aligned(Align.End).TopRight(120, 48, x: -26, y: 10),
            slidersContainer = panel.Child("Sections").BottomLeft(Width, 80, x: 18, y: 12),
        });
    }
}
