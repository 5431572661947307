using Engine;
using Engine.Building;
using Engine.Input;
using Game.Art;
using Game.Widgets.Lists;

namespace Game.Guides;

/// Shows the topics of a guide in one or two columns. Topics without a matching view are omitted.
public sealed class GuidePresenterView : Component
{
    /// The types of topics that can be shown in all guides, the help pages about features of the game.
    static readonly (GuideTopicType Type, Func<SceneObject, float, GuideTopicView> Build)[] defaultKinds =
    [
        (GuideTopicType.Textual, (root, width) => root.Add(new GuideTopicView(GuideTopicView.Parts.Build(root, width)))),
        (GuideTopicType.Heroes, GuideTopicViewHeroes.Build),
        (GuideTopicType.Dragons, GuideTopicViewHeroes.BuildForDragons),
        (GuideTopicType.Actions, GuideTopicViewActions.Build),
        (GuideTopicType.ArtifactSetRecommendation, GuideTopicViewArtifactSets.Build),
        (GuideTopicType.Factions, GuideTopicViewFactions.Build),
    ];

    readonly List<(GuideTopicType Type, GuideTopicView View)> views = [];
    GuideDataObject? currentGuide;

    public required Scroll topicsScroll { get; init; }
    public required Dictionary<GuideTopicType, TemplateInstantiator<GuideTopicView>> templates { get; init; }

    /// The topics without a title in a guide, a help page about a feature of the game. They stand above both columns.
    public required List<SceneObject> introductions { get; init; }

    /// Creates a view for a guide, which consists of topics such as recommended heroes. The view fills its parent; `width` is the width of a topic. Screens
    /// can add their own types of topics.
    public static GuidePresenterView Build(ISceneElement parent, float width,
        params (GuideTopicType Type, Func<SceneObject, float, GuideTopicView> Build)[] ownKinds)
    {
        var container = parent.Viewport().Fill(sides: 0, ends: 6);
        var templates = defaultKinds.Concat(ownKinds).ToDictionary(kind => kind.Type,
            kind => new TemplateInstantiator<GuideTopicView>(root => kind.Build(root, width)));
        List<SceneObject> introductions = [];
        var topics = container.Child("Topics")
            .Add(new PanelColumnsLayout { PanelWidth = width, Gap = 14, Padding = new(Top: 6, Bottom: 6), WholeLines = introductions });
        return container.Object.Add(new GuidePresenterView
        {
            topicsScroll = topics.Scrolls().Object.Get<Scroll>()!,
            templates = templates,
            introductions = introductions,
        });
    }

    /// Shows a guide. If it is already shown, its topics stay collapsed or expanded, unless a refresh is forced.
    public void LoadGuideData(GuideDataObject guideDataObject, bool shouldForceRefresh = false)
    {
        if (!shouldForceRefresh && guideDataObject == currentGuide) return;
        currentGuide = guideDataObject;
        topicsScroll.Object.Position = default;
        foreach (var (_, view) in views) view.Hidden();
        introductions.Clear();
        foreach (var topic in guideDataObject.topics.Where(topic => templates.ContainsKey(topic.type)))
        {
            var view = Take(topic.type);
            view.Object.Index = topicsScroll.Object.Children.Count - 1;
            view.LoadTopic(topic);
            if (topic.name == "") introductions.Add(view.Object);
            view.Object.SetActive(true);
        }
    }

    protected override void OnEnable() => topicsScroll.Object.Position = default;

    GuideTopicView Take(GuideTopicType type)
    {
        if (views.Find(made => made.Type == type && !made.View.Object.ActiveSelf).View is { } spare) return spare;
        views.Add((type, templates[type].Create(topicsScroll, isActive: false)));
        return views[^1].View;
    }
}
