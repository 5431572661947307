using System.Globalization;

namespace Game.Notifications;

/// A scheduled desktop notification. Due is its time in Unix milliseconds. It isn't shown if the player has disabled its kind, unless it bypasses the
/// settings.
public sealed record Reminder(int Id, long Due, string SettingsKey, bool BypassesSettings, string Title, string Text)
{
    const char Gap = '\t';

    public static Reminder? Read(string line) => line.Split(Gap) is [var id, var due, var key, var bypasses, var title, var text]
        && int.TryParse(id, CultureInfo.InvariantCulture, out var number) && long.TryParse(due, CultureInfo.InvariantCulture, out var moment)
            ? new(number, moment, key, bypasses == "1", title, text)
            : null;

    public string Write()
        => string.Create(CultureInfo.InvariantCulture, $"{Id}{Gap}{Due}{Gap}{SettingsKey}{Gap}{(BypassesSettings ? 1 : 0)}{Gap}{RemoveLineBreaks(Title)}{Gap}"
            + $"{RemoveLineBreaks(Text)}");

    static string RemoveLineBreaks(string text) => text.Replace(Gap, ' ').Replace('\n', ' ');
}
