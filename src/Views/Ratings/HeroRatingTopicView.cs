using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Guides;
using Game.Heroes.Card;
using Game.Kit;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Ratings;

/// The topic of a hero's guide with the players' ratings of him for each game mode. They are loaded whenever it appears. The player's own ratings are sent
/// when it is closed.
public sealed class HeroRatingTopicView(GuideTopicView.Parts parts, Label failure) : GuideTopicView(parts)
{
    [Inject] readonly HeroRatingsViewModel.Factory factory = null!;

    readonly List<HeroRatingItemView> rows = [];
    GuideTopicDataObject? topic;
    HeroRatingsViewModel? ratings;
    CancellationTokenSource? reading;

    public static GuideTopicView Build(SceneObject root, float width)
    {
        var parts = Parts.Build(root, width);
        var failure = parts.Content.ListRow(height: 84, RowState.Missing).Hidden()
            .Text("HeroCard.Rating.Failed", TextStyles.Strong(23)).Wrapped().AutoSize(16).Fill(sides: 16, ends: 8);
        return root.Add(new HeroRatingTopicView(parts, failure));
    }

    /// Only stores the topic. It is loaded in OnEnable, since this view is still inactive here.
    public override void LoadTopic(GuideTopicDataObject guideTopic)
    {
        base.LoadTopic(guideTopic);
        topic = guideTopic;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        if (topic?.character is not { } hero) return;
        (ratings, reading) = (factory.Create(hero, topic.metadata as CardViewMode?), new());
        ratings.OnRefreshRequired += Show;
        Show();
        ratings.Load(reading.Token).Forget();
    }

    protected override void OnDisable()
    {
        reading?.Cancel();
        ratings?.SendVotes();
    }

    void Show()
    {
        failure.Object.Parent!.SetActive(ratings!.State == HeroRatingsViewModel.Progress.Failed);
        while (rows.Count < ratings.Items.Count) rows.Add(HeroRatingItemView.Template.Create(Content));
        foreach (var (index, row) in rows.Index())
            if (row.Object.SetActiveState(index < ratings.Items.Count)) row.Init(ratings, ratings.Items[index]);
    }
}
