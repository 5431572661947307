/*
 * Writes the save of a player grown to a given day into a folder, and prints the command line that
 * starts the game on it, with the same date if one was given.
 */
using System.Globalization;
using Tests.Players;

static class GrownSave
{
    [Benchmark("player", "writes the save of a player of day 1, 7, 30, 180 or 365 into a folder, with today's date or another one such as 2027-06-20")]
    public static void Write(int day, string folder, string? date = null)
    {
        // A bare date is midnight, so the twelve hours make it noon of that day.
        GrownPlayer.Write(day, folder, date is null ? null : DateTime.Parse(date, CultureInfo.InvariantCulture).AddHours(12), hasParty: true);
        Console.WriteLine($"XDG_DATA_HOME={Path.GetFullPath(folder)} ./play{(date is null ? "" : $" --remote --date={date}")}");
    }
}
