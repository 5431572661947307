/*
 * Collects star ratings for heroes by game mode and blends them with the votes of simulated
 * players. Real votes lie in one record for each player, as hero, then mode, then stars; Vote
 * changes the caller's record, while CountAll and Read go through all of them. The simulated part
 * comes from Voters, which keeps its seed and day in a single record for everyone, so that all
 * players see the same simulated votes.
 */
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using Backend.Store;
using Infrastructure.Cloud;

namespace Backend.Functions;

/// Ratings of heroes by players. Each player has one record with his votes: one for each hero and game mode. Simulated players vote, too.
sealed class HeroRatingFunctions(BackendStore store, IDeservedHeroRatingProvider heroes)
{
    const string Votes = "ratings", VotersNode = "world/voters";
    const int MaxStars = 5;

    [Function("ratings-getAllCharactersRatingsCount", SkipsSimulation = true)]
    public object CountAll(Call call)
    {
        var voters = Voters(call.Now);
        // Counts votes, not voters: a player who rated a hero in three modes adds 3. Simulated
        // votes form the start value, and real votes for heroes that aren't in Scores are skipped.
        var counts = heroes.Scores.ToDictionary(hero => hero.Key, hero => hero.Value.Keys.Sum(area => voters.Count(hero.Key, area)));
        foreach (var record in store.Children(Votes))
            foreach (var (hero, votes) in record.Parse<Dictionary<int, Dictionary<int, int>>>())
                if (counts.ContainsKey(hero)) counts[hero] += votes.Count;
        return new { ratingsPerCharacter = counts };
    }

    [Function("ratings-getCharacterRatings", SkipsSimulation = true)]
    public object Read(Call call)
    {
        var (hero, merits) = HeroOf(call);
        var (voters, ratings) = (Voters(call.Now), new Dictionary<int, object>());
        // Holds one entry for each player with a record, empty if he hasn't rated this hero.
        var real = store.Children(Votes).ConvertAll(record => record.Parse<Dictionary<int, Dictionary<int, int>>>().GetValueOrDefault(hero) ?? []);
        foreach (var (area, merit) in merits)
        {
            int[] votes = [.. real.Where(player => player.ContainsKey(area)).Select(player => player[area])];
            var simulated = voters.Count(hero, area);
            // Example: 10 simulated raters with 40 stars and two real votes of 5 and 3 give 48
            // stars from 12 raters, so a rating of 4.
            var (stars, raters) = (voters.Stars(hero, area, merit) + votes.Sum(), simulated + votes.Length);
            // A mode without raters is left out of the answer, which also avoids dividing by zero.
            if (raters > 0) ratings[area] = new { rating = (float)stars / raters, raters };
        }
        return new { ratings, userRatings = VotesOf(call).GetValueOrDefault(hero) ?? [] };
    }

    [Function("ratings-voteCharacterRatings", SkipsSimulation = true)]
    public object? Vote(Call call)
    {
        var (hero, merits) = HeroOf(call);
        var record = VotesOf(call);
        // The new dictionary is put into the record at once, so the changes to own below are part
        // of what is written.
        if (!record.TryGetValue(hero, out var own)) record[hero] = own = [];
        var sent = call.Data["ratings"] as JsonObject ?? throw FunctionException.InvalidParameter("ratings");
        foreach (var (key, _) in sent)
        {
            // One unknown mode or a value outside 0 to 5 refuses the whole call, since nothing is
            // written until all entries have passed.
            if (!int.TryParse(key, out var area) || !merits.ContainsKey(area) || Call.Optional<int?>(sent, key) is not (>= 0 and <= MaxStars and var stars))
                throw FunctionException.InvalidParameter("ratings");
            // Zero stars withdraw a vote. The entry must go, because CountAll and Read would count
            // a stored 0 as a vote. Modes that weren't sent keep their stars.
            if (stars == 0) own.Remove(area);
            else own[area] = stars;
        }
        store.Write(PathOf(call), record);
        return null;
    }

    /// The caller's stars for each hero, by the numbers of the game modes.
    Dictionary<int, Dictionary<int, int>> VotesOf(Call call) => store.Read<Dictionary<int, Dictionary<int, int>>>(PathOf(call)) ?? [];

    static string PathOf(Call call) => $"{Votes}/{call.UserId}";

    (int Id, IReadOnlyDictionary<int, float> Merits) HeroOf(Call call)
        => Call.Optional<int?>(call.Data, "characterId") is { } id && heroes.Scores.TryGetValue(id, out var merits)
            ? (id, merits)
            : throw FunctionException.InvalidParameter("characterId");

    /// The simulated players who rate heroes today. Uses the latest day that was ever seen, so that no ratings disappear if the clock is set back.
    SimulatedHeroRaters Voters(long now)
    {
        var stored = store.Read<HeroRatersRecord>(VotersNode);
        // If day 200 is stored and the clock says 198, day 200 is used and nothing is written. The
        // seed is created only when no record exists and is then kept.
        var voters = new SimulatedHeroRaters(stored?.seed ?? store.CreateSeed(), Math.Max(stored?.day ?? 0, SimulatedHeroRaters.DayOf(now)));
        if (stored?.day != voters.Day) store.Write(VotersNode, new HeroRatersRecord { seed = voters.Seed, day = voters.Day });
        return voters;
    }

    sealed class HeroRatersRecord : StoredRecord
    {
        /// <summary>
        /// Reading fails if one of them is missing, instead of quietly continuing with 0 and thus
        /// with other voters.
        /// </summary>
        [JsonRequired] public int seed, day;
    }
}
