/*
 * Plays the ratings screen in a started game, with the test class itself as its ratings service.
 * Each opening of the screen adds a pending read to a list, which the test later fails or answers
 * by index, so it decides in which order answers arrive. Votes are written down as text in a
 * second list. Both lists run through a whole test, so the indexes follow the order of the
 * openings.
 */
using Engine.Input;
using Game.Characters;
using Game.Cloud;
using Game.Heroes.Card;
using Game.Ratings;
using Infrastructure.Values;
using Tests.Heroes;
using Tests.Players;
using Tests.Screens;
using Xunit;

namespace Tests.Ratings;

public sealed class RatingScreenTests : IDisposable, IHeroRatingsBackendServices
{
    readonly StartedGame started = new(disk: GrownPlayer.Disk(30));
    readonly List<TaskCompletionSource<Result<GetCharacterRatingsResponseDTO>>> reads = [];
    readonly List<string> sent = [];

    public RatingScreenTests()
    {
        started.Game.Do(() => _ = started.Player);
        Sample.OpenKingdom(Game);
        // Must come before the first Open, so that the view model reads from and votes to this
        // class.
        Game.Kingdom.BindInstance(Game.Kingdom.Create<HeroRatingsViewModel.Factory>(this));
    }

    PlayedGame Game => started.Game;

    public void Dispose() => started.Dispose();

    [Fact]
    public void A_failed_read_says_so_and_is_tried_again_and_a_late_answer_is_dropped()
    {
        Open(0, CardViewMode.Editable);
        Game.Do(() => reads[0].SetResult(new(new ErrorData("silent"), ResultErrorReportMode.None)));
        // After a failed read the rating button does nothing, so no stars are offered.
        Game.See("The ratings didn’t arrive*").SeeRatings().Tap("Rate#1").Miss("Click the stars").Press(Key.Escape);

        Open(0, CardViewMode.Editable);
        Game.Press(Key.Escape);
        Open(1, CardViewMode.ViewOnly);
        // Read 1 belongs to the screen closed above. Its 4.5 must not show up for the second hero,
        // whose own read 2 is still pending.
        Answer(1, 4.5f);
        Assert.True(Game.Miss("4.5").AwaitsRatings);
        Answer(2, 2);
        Game.See("2.0").See("No ratings yet").Miss("Rate").Miss("The ratings didn’t arrive*");
    }

    [Fact]
    public void Only_changed_votes_are_sent_when_the_screen_closes()
    {
        Open(0, CardViewMode.Editable);
        Answer(0, 3);
        // Two votes averaging 3 and a new 4 make (3 * 2 + 4) / 3 = 3.33, shown as 3.3 with 3
        // ratings. The second feature is opened but left without a vote.
        Game.Tap("Rate#1").See("Click the stars").Settled().Tap("Star#4").See("3.3").See("3 ratings").Tap("Rate#2").See("Click the stars").Settled().Press(Key.Escape).Miss("Click the stars").Settled();
        Assert.Empty(sent);
        Game.Press(Key.Escape);

        Open(0, CardViewMode.Editable);
        Answer(1, 3);
        Game.Press(Key.Escape);
        // One entry after two closings: the untouched feature was left out, and closing unchanged
        // sent nothing.
        Assert.Equal(["[Campaign, 4]"], sent);
    }

    public Task<Result<GetCharacterRatingsResponseDTO>> GetCharacterRatings(CancellationToken cancellationToken, int characterId)
    {
        reads.Add(new());
        return reads[^1].Task;
    }

    public Task<Result<EmptyResult>> VoteCharacterRatings(CancellationToken cancellationToken, int characterId, IReadOnlyDictionary<HeroRatingFeature, int> ratings)
    {
        sent.Add(string.Concat(ratings));
        return Task.FromResult(new Result<EmptyResult>(new()));
    }

    public Task<Result<GetAllCharactersRatingsCountResponseDto>> GetAllCharactersRatingsCount(CancellationToken cancellationToken)
        => Task.FromResult(new Result<GetAllCharactersRatingsCountResponseDto>(new()));

    void Open(int hero, CardViewMode mode) => Game.Show(new CharacterRatingsScreenView.State(Game.Army()[hero], mode));

    void Answer(int read, float average) => Game.Do(() => reads[read].SetResult(new(new() { ratings = new() { [0] = new(average, 2) } })));
}
