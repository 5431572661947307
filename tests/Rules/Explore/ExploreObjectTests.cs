/*
 * Checks how objects in an explorable land react when they are entered, clicked, shown or told of
 * a victory, and how paths lead through the land. Open places objects on a tiny map and begins the
 * land, and a test then acts on them through Find. The test class is itself the presenter: speech
 * goes into said, and a story stays open until the test completes its entry in stories. A land
 * lasts only until it is disposed, while home keeps the player's progress, so opening a second
 * land shows what was saved.
 */
using System.Numerics;
using Game.Campaign;
using Game.Explore;
using Game.Explore.Behaviours;
using Game.Rewards;
using Game.Tutorials;
using Infrastructure.Signals;
using Tests.Players;
using Xunit;

namespace Tests.Explore;

/// <summary>
/// It implements just the two presenter calls that the tests look at. The others have default
/// bodies in the interface.
/// </summary>
public sealed class ExploreObjectTests : IExplorePresenter, IDisposable
{
    const string Stage = "0-0";

    readonly Household home = new();
    readonly List<string> said = [];
    /// <summary>
    /// One entry per story, in the order they were told. A test decides when a story ends by
    /// calling SetResult.
    /// </summary>
    readonly List<TaskCompletionSource> stories = [];

    public void Dispose() => home.Dispose();

    [Fact]
    public void Somebody_says_one_thing_after_the_other()
    {
        // Does holds chains of behaviours, and each chain starts with its trigger. Three visits
        // meet two texts, so the third begins again with "Hello".
        using var land = Open(new ExploreObjectData { At = "a", Does = [[new ExploreOnColliderTriggerEnterBehaviour(), new ExploreShowSpeechBubbleBehaviour { texts = ["Hello", "Again?"] }]] });
        for (var i = 0; i < 3; i++) land.Find("a")!.Enter();
        Assert.Equal(["Hello", "Again?", "Hello"], said);
    }

    [Fact]
    public void A_gift_after_a_story_comes_once()
    {
        ExploreObjectData giver = new()
        {
            At = "a",
            Reward = new(RewardType.gold, 100),
            Does = [[new ExploreOnColliderTriggerEnterBehaviour(), new ExploreShowStoryDialogBehaviour(), new ExploreCollectRewardBehaviour { destroyIfLast = true }]],
        };
        var gold = home.Player.gold;
        // The land is left while the story is still open. The gift behind it must not be given,
        // and must remain for the next visit.
        using (var land = Open(giver)) land.Find("a")!.Enter();
        Assert.Equal(gold, home.Player.gold);

        using (var land = Open(giver))
        {
            land.Find("a")!.Enter();
            // The first visit left an unfinished story behind, so the last entry is the one that
            // belongs to this land. Completing it lets the chain go on to the reward.
            stories[^1].SetResult();
            Assert.Null(land.Find("a"));
        }
        Assert.Equal(gold + 100, home.Player.gold);
        // The giver removed itself with its gift. A new land from the same data must not bring it
        // back, or the gold could be collected again.
        using var later = Open(giver);
        Assert.Null(later.Find("a"));
    }

    [Fact]
    public void A_lever_opens_the_gate_until_the_land_is_left()
    {
        ExploreObjectData gate = new() { At = "b", Kind = new() { Blocks = true } };
        ExploreObjectData lever = new() { At = "a", Does = [[new ExploreOnButtonClickBehaviour(), new ExploreEnableCollidersBehaviour { colliderChanges = [new("b", isEnabled: false)] }]] };
        using (var land = Open(lever, gate))
        {
            Assert.True(land.Find("b")!.IsBarringTheWay);
            land.Find("a")!.Click();
            Assert.False(land.Find("b")!.IsBarringTheWay);
        }
        // The lever's change lives only in the land where it was pulled. The gate bars the way
        // again, unlike the giver above, whose removal is saved.
        using var later = Open(lever, gate);
        Assert.True(later.Find("b")!.IsBarringTheWay);
    }

    [Fact]
    public void A_victory_is_heard_by_those_who_wait_for_it()
    {
        // The hidden "b" listens for the same stage as "a" but must stay silent. The chain of "c"
        // goes on only while the stage isn't completed, because continueIfTrue is false.
        using var land = Open(
            new() { At = "a", stageId = Stage, Does = [[new ExploreOnStageCompletedBehaviour { firstTimeOnly = true }, Says("first")], [new ExploreOnStageCompletedBehaviour(), Says("each")]] },
            new() { At = "b", IsHidden = true, Does = [[new ExploreOnStageCompletedBehaviour { exploreStageObject = "a" }, Says("hidden")]] },
            new() { At = "c", Does = [[new ExploreOnColliderTriggerEnterBehaviour(), new ExploreIfCampaignStageCompletedBehaviour { exploreStageObject = "a", continueIfTrue = false }, Says("not yet")]] });
        // Entered before the first victory, so "not yet" comes first. The first victory then gives
        // "first" and "each", the second only "each".
        land.Find("c")!.Enter();
        Win(isFirstTime: true);
        Win(isFirstTime: false);
        Assert.Equal(["not yet", "first", "each", "each"], said);
    }

    [Fact]
    public void Who_appears_begins_what_waits_for_that()
    {
        // One click runs through both objects: "a" shows "b", whose chain speaks and then destroys
        // "a", while the click on "a" is still being handled.
        using var land = Open(
            new() { At = "a", Does = [[new ExploreOnButtonClickBehaviour(), new ExploreEnableObjectBehaviour { objects = [new("b")] }]] },
            new() { At = "b", IsHidden = true, Does = [[new ExploreOnEnableBehaviour(), Says("Boo"), new ExploreDestroyObjectsBehaviour { objectsToDestroy = ["a"] }]] });
        // Beginning the land must not count as appearing for an object that is hidden.
        Assert.Empty(said);
        land.Find("a")!.Click();
        Assert.Equal(["Boo"], said);
        Assert.Null(land.Find("a"));
    }

    [Fact]
    public void The_dots_lead_around_a_wall()
    {
        using ExploreMapObject land = new(new() { Name = "Yard", Map = ["a....", "###..", "@...."], Objects = new Dictionary<string, ExploreObjectData>() }, home.Get<ExploreObjectDependencies>(), this);
        // The bottom row of the map has y = .5, so the way leads from there to the top row at 2.5.
        // The wall covers the first three columns, so the path turns at x = 3.5. The corners
        // include the goal but not the start.
        Assert.Equal([new(3.5f, .5f), new(3.5f, 2.5f), new(.5f, 2.5f)], ExplorePathfinder.FindCorners(land, land.EntryPoint, goal: new(.5f, 2.5f)));
    }

    /// Otherwise a player would have to decline the battle each time he walks past.
    [Fact]
    public void A_click_leads_past_a_foe_unless_it_is_meant_for_him()
    {
        ExploreObjectData foe = new() { At = "a", stageId = Stage, Does = [[new ExploreOnColliderTriggerEnterBehaviour(), new ExploreStartStageBehaviour()]] };
        using ExploreMapObject land = new(new() { Name = "Field", Map = [".....", ".....", "@.a..", ".....", "....."], Objects = new Dictionary<string, ExploreObjectData> { ["foe"] = foe } }, home.Get<ExploreObjectDependencies>(), this);
        var place = land.Find("foe")!.Place;
        // When the foe himself is the goal, the way is one straight leg that ends at his place.
        Assert.Equal([place], ExplorePathfinder.FindCorners(land, land.EntryPoint, place));
        // The goal lies behind the foe in the same row, so a straight line would run through him.
        // The start is put in front because the corners leave it out, and the first leg has to be
        // checked too.
        var path = ExplorePathfinder.FindCorners(land, land.EntryPoint, goal: new(4.5f, 2.5f)).Prepend(land.EntryPoint).ToList();
        // Looks at 21 points on each leg, both ends included. All of them must be more than 1.5
        // away from the foe, since corners alone could be far enough while the line between them
        // isn't.
        Assert.All(path.Zip(path.Skip(1)), leg => Assert.All(Enumerable.Range(0, 21), step => Assert.True(Vector2.Distance(Vector2.Lerp(leg.First, leg.Second, step / 20f), place) > 1.5f)));
    }

    static ExploreShowSpeechBubbleBehaviour Says(string text) => new() { texts = [text] };

    /// Creates a small land. Its objects have the ids of their characters on the map.
    ExploreMapObject Open(params ExploreObjectData[] objects)
    {
        // The row holds the entry and three places, so "a", "b" and "c" can be used. Two objects
        // with the same character would fail in ToDictionary.
        ExploreMapObject land = new(new() { Name = "Garden", Map = ["@abc"], Objects = objects.ToDictionary(one => one.At) }, home.Get<ExploreObjectDependencies>(), this);
        land.Begin();
        return land;
    }

    /// <summary>
    /// Only announces the victory. The stage isn't marked as completed in the save by this helper.
    /// </summary>
    void Win(bool isFirstTime) => home.Get<IProjectContextSignalBus>().TryFire(new CampaignStageCompletedSignal(Stage, SagaDifficulty.Normal, isFirstTime, default));

    void IExplorePresenter.Say(ExploreObject speaker, string text, float seconds) => said.Add(text);

    Task IExplorePresenter.TellStory(IReadOnlyList<StoryState> lines)
    {
        stories.Add(new());
        return stories[^1].Task;
    }
}
