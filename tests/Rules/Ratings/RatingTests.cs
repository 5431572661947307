/*
 * Checks hero ratings from both ends: the arithmetic that a view model shows at once, and the
 * votes that devices send to the service in Sky. Vote, Read and Counts each run one service call
 * on a device, so a test can write with one device and read with another. xUnit creates the class
 * anew for each test, so votes do not carry over.
 */
using Game.Ratings;
using Game.StaticData.Tables;
using Tests.Cloud;
using Xunit;

namespace Tests.Ratings;

public sealed class RatingTests : IDisposable
{
    const int Hero = Sky.RatedHero;

    readonly Sky sky = new();

    public void Dispose() => sky.Dispose();

    [Fact]
    public void A_vote_counts_at_once_and_can_be_changed_and_withdrawn()
    {
        var item = new HeroRatingItemViewModel(HeroRatingCategory.All[0], "");
        item.Show(new() { ratings = new() { [0] = new(3, 2) } });
        // Two raters with an average of 3 make 6 stars. A vote of 4 gives 10 / 3, changing it to 1
        // gives 7 / 3 with still three raters, and 0 withdraws it. The order matters, as each vote
        // replaces the one before.
        Assert.Equal([(3.33, 3), (2.33, 3), (3, 2)], new[] { 4, 1, 0 }.Select(Rate));
        // Without other raters, withdrawing the only vote must give 0 and not a division by zero.
        item.Show(new() { userRatings = [] });
        Assert.Equal([(5, 1), (0, 0)], new[] { 5, 0 }.Select(Rate));

        (double, int) Rate(int stars)
        {
            item.Rate(stars);
            return (Math.Round(item.Average, 2), item.Raters);
        }
    }

    [Fact]
    public void Each_player_has_one_vote_and_a_bad_one_spoils_the_whole_call()
    {
        var (first, second) = (sky.Playing(isWhole: true), sky.Playing(isWhole: true));
        var before = Read(first).ratings![0];
        // In area 0 the last votes count, 5 and 1, which adds 6 stars and two raters. The vote in
        // area 18 is withdrawn again.
        Assert.True(Vote(first, (0, 5), (18, 2)) && Vote(first, (0, 5)) && Vote(second, (0, 4)) && Vote(second, (0, 1)) && Vote(first, (18, 0)));
        // Six stars and area 6 are refused, and the valid vote for area 1 in the same call must
        // not be kept either.
        Assert.False(Vote(first, (1, 3), (0, 6)) || Vote(first, (1, 3), (6, 3)));

        var after = Read(first);
        Assert.Equal(new() { [0] = 5 }, after.userRatings);
        Assert.Equal(before.raters + 2, after.ratings![0].raters);
        Assert.Equal(before.rating * before.raters + 6, after.ratings[0].rating * after.ratings[0].raters, tolerance: .01);
        Assert.Equal(after.ratings.Values.Sum(categoryRating => categoryRating.raters), Counts(second)[Hero]);
    }

    [Fact]
    public void The_simulated_voters_advise_honestly_and_never_become_fewer()
    {
        var device = sky.Playing(isWhole: true);
        var last = Counts(device);
        Assert.Equal(last, device.Data.RatingsPerCharacter);
        foreach (var days in new[] { 30, -400, 20_000 })
        {
            sky.Clock.Now += TimeSpan.FromDays(days);
            var now = Counts(device);
            // Setting the clock back 400 days must leave the counts as they were; moving it
            // forward must raise the count of every hero.
            Assert.All(now, hero => Assert.True(days > 0 ? hero.Value > last[hero.Key] : hero.Value == last[hero.Key]));
            last = now;
        }
        Assert.All(Read(device).ratings!, area => Assert.True(area.Value.raters <= 1200 && Math.Abs(area.Value.rating - Sky.MeritIn(area.Key)) < .3));
    }

    static Dictionary<int, int> Counts(Device device) => device.Run(() => device.Get<IHeroRatingsBackendServices>().GetAllCharactersRatingsCount(default)).Value.ratingsPerCharacter!;

    static GetCharacterRatingsResponseDTO Read(Device device) => device.Run(() => device.Get<IHeroRatingsBackendServices>().GetCharacterRatings(default, Hero)).Value;

    static bool Vote(Device device, params (int Area, int Stars)[] votes) => device.Run(
        () => device.Get<IHeroRatingsBackendServices>().VoteCharacterRatings(default, Hero, votes.ToDictionary(vote => (HeroRatingFeature)vote.Area, vote => vote.Stars))).IsOk;
}
