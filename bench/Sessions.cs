/*
 * Reads an export of sessions and prints one line for each pair of neighbours, with the change in
 * resources, power and experience between them.
 */
using Game.Cloud;
using Infrastructure.Clocks;

/// Prints how players progress.
static class Sessions
{
    [Benchmark("sessions", "prints how players progress from session to session, from an export of the backend")]
    public static void AnalyzeSessions(string json)
    {
        var sessions = BackendJsonSerializer.Read<Dictionary<string, FirebaseSession>>(File.ReadAllText(json), isAdvanced: true)!.Values;
        // Zip pairs each session with its successor in the order of the export, without sorting:
        // five sessions give four lines, a single one gives none. The format shows the sign of a
        // gain, so 5 prints as +5.
        foreach (var (before, now) in sessions.Zip(sessions.Skip(1)))
            Console.WriteLine($"{now.time.localTimeFromTimestamp():yyyy-MM-dd HH:mm}  gold {now.gold - before.gold:+0;-0;0}, spent {now.goldSpent - before.goldSpent}  "
                + $"diamonds {now.diamonds - before.diamonds:+0;-0;0}, spent {now.diamondsSpent - before.diamondsSpent}  "
                + $"power {now.power - before.power:+0;-0;0}  experience {now.xpAmount - before.xpAmount:+0;-0;0}  offers {now.offersPurchased?.Length ?? 0}");
    }
}
