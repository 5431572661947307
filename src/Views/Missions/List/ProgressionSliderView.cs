/*
 * Shows the state of a quest track as a title, a total of claimed quests and a row of section
 * bars. Build creates the panel once with an empty row, and Init can then be called for each new
 * state. Init fills one pooled section view per model and hides those left from a longer list.
 * Clicks on a reward go back to the caller with the section's index.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Pools;
using Game.Rewards;
using Infrastructure.Localization;

namespace Game.Missions.List;

/// The heading of the progression track, a list of quests in chapters: the current chapter, the progress, and a bar for each section. The bar of the current
/// section is longer.
public sealed class ProgressionSliderView : Component
{
    const float ShortBar = 18;

    /// <summary>
    /// Created on first use, because it needs slidersContainer, which is only set while the object
    /// is being initialized.
    /// </summary>
    TemplateListItemManager<ProgressionSectionSliderView> Sections => field ??= new(new(ProgressionSectionSliderView.Build), slidersContainer, poolSize: 4);

    public required Label TitleText { get; init; }
    public required Label Counter { get; init; }
    public required SceneObject slidersContainer { get; init; }

    public void Init(string? titleTerm, IReadOnlyList<ProgressionSectionModel> sections, Action<int, RewardCell> onRewardPressed)
    {
        TitleText.Text = (string.IsNullOrEmpty(titleTerm) ? "Missions.Path" : titleTerm).Translate();
        Counter.Text = $"{sections.Sum(section => section.claimedQuestsCount)}/{sections.Sum(section => section.sectionQuestsCount)}";

        // The first unfinished section is the current one, so with the first two of four finished
        // this is 2. If all four are finished it is 3, the last. An empty list gives -1, which no
        // section matches.
        var current = sections.Index().FirstOrDefault(section => !section.Item.didFinishAllQuestsInSection, (sections.Count - 1, default)).Item1;
        foreach (var (index, model) in sections.Index())
        {
            var section = Sections.GetOrCreateItem(index);
            (section.Layout.Width, section.Layout.Grows) = (ProgressionSectionSliderView.CellSize + ShortBar, index == current ? 1 : 0);
            section.Init(model, cell => onRewardPressed(index, cell));
            // A pooled view may have been hidden by an earlier call with fewer sections.
            section.Object.SetActive(true);
        }
        foreach (var surplus in Sections.Items.Skip(sections.Count)) surplus.Object.SetActive(false);
    }

    internal static ProgressionSliderView Build(ISceneElement parent)
    {
        var panel = parent.Paint(new DarkPanel()).Fill();
        panel.Object.Name = "Path";
        return panel.Object.Add(new ProgressionSliderView
        {
            TitleText = panel.Text("", TextStyles.Title(34)).Aligned(Align.Start).AutoSize(18).TopLeft(470, 48, x: 26, y: 10),
            Counter = panel.Text("", TextStyles.Bright(27)).Aligned(Align.End).TopRight(120, 48, x: -26, y: 10),
            slidersContainer = panel.Row(spacing: 0).DockBottom(80, left: 18, right: 19, y: 12).Object,
        });
    }
}
