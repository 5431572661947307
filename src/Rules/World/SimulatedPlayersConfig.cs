/*
 * Holds the table that simulated players are made from, with growth rows, name parts, blocked
 * words and guilds, and checks it. GetGrowthAfter interpolates between the two growth rows around
 * a day, which works only if the rows' days rise. SimulatedPlayersValidator reports rows that
 * break this order, as well as names and guilds that are too few, repeated or malformed.
 */
using Infrastructure.Cloud;
using Infrastructure.Content;

namespace Game.World;

/// The names of simulated players, and the growth of an average player over time.
[Table("world/people.json")]
public sealed class SimulatedPlayersConfig
{
    public IReadOnlyList<PlayerGrowthRow> Growth { get; init; } = [];
    public IReadOnlyList<string> NameBeginnings { get; init; } = [];
    public IReadOnlyList<string> NameEndings { get; init; } = [];
    /// Offensive words. Each whole word of a text is compared with them, ignoring case.
    public IReadOnlyList<string> BlockedWords { get; init; } = [];
    public IReadOnlyList<SimulatedGuildProfile> Guilds { get; init; } = [];

    public PlayerGrowthRow GetGrowthAfter(double days)
    {
        if (Growth.Count == 0) return new() { Level = 1 };
        if (Growth.Count == 1) return Growth[0];
        // Finds the first row, from the second on, that isn't earlier than the day, or else the
        // last row, so that next - 1 is a valid index too.
        var next = 1;
        while (next < Growth.Count - 1 && Growth[next].Days < days) next++;
        var (from, to) = (Growth[next - 1], Growth[next]);
        // A day outside the table gets the values of the nearest end row, though Days keeps the
        // number asked for. Halfway between levels 30 and 41, part is 0.5 and the level is 35,
        // since Between cuts off the fraction.
        var part = Math.Clamp((days - from.Days) / (to.Days - from.Days), 0, 1);
        return new()
        {
            Days = days,
            Level = Between(from.Level, to.Level),
            PartyPower = Between(from.PartyPower, to.PartyPower),
            ArmyPower = Between(from.ArmyPower, to.ArmyPower),
            Heroes = Between(from.Heroes, to.Heroes),
            Dragons = Between(from.Dragons, to.Dragons),
        };

        int Between(int low, int high) => (int)(low + (high - low) * part);
    }
}

/// The state of an average player after a number of days.
public sealed class PlayerGrowthRow
{
    public double Days { get; init; }
    public int Level { get; init; }
    public int PartyPower { get; init; }
    /// The total power of all heroes and dragons. Most of it comes from dragons.
    public int ArmyPower { get; init; }
    public int Heroes { get; init; }
    public int Dragons { get; init; }
}

sealed class SimulatedPlayersValidator(SimulatedPlayersConfig simulatedPlayers) : IContentValidator
{
    const string Place = "world/people.json";
    const int MinNames = 20_000, MinGuilds = 150, LongestName = 30;

    public IEnumerable<string> Mistakes()
    {
        if (simulatedPlayers.Guilds.Count == 0 && simulatedPlayers.NameBeginnings.Count == 0) yield break;      // the content of some tests has no names
        var names = simulatedPlayers.NameBeginnings.SelectMany(beginning => simulatedPlayers.NameEndings.Select(ending => beginning + ending))
            .ToHashSet(StringComparer.OrdinalIgnoreCase);
        // The set ignores case, so a count below the product means that two pairs make the same
        // name, as "Al" + "bert" and "Alb" + "ert" do.
        if (names.Count < MinNames || names.Count < simulatedPlayers.NameBeginnings.Count * simulatedPlayers.NameEndings.Count)
            yield return $"{Place}: needs {MinNames} names, all different";
        if (simulatedPlayers.Guilds.DistinctBy(guild => guild.Name.ToUpperInvariant()).Count() < MinGuilds)
            yield return $"{Place}: needs {MinGuilds} guilds, all different";
        foreach (var guild in simulatedPlayers.Guilds.Where(guild => guild.Name.Length > LongestName || guild.Tag.Length is < 3 or > 5))
            yield return $"{Place}: {guild.Name} doesn't fit the guilds' own form";
        for (var row = 1; row < simulatedPlayers.Growth.Count; row++)
        {
            var (last, next) = (simulatedPlayers.Growth[row - 1], simulatedPlayers.Growth[row]);
            // Days must rise strictly, because GetGrowthAfter divides by their difference, while
            // the other figures may stay equal.
            if (next.Days <= last.Days || next.Level < last.Level || next.PartyPower < last.PartyPower
                || next.ArmyPower < last.ArmyPower || next.Heroes < last.Heroes || next.Dragons < last.Dragons)
                yield return $"{Place}: growth[{row}] falls behind the row before";
        }
    }
}
