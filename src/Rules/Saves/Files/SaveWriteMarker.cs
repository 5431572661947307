using System.Globalization;

namespace Game.Saves.Files;

/// A small file with data about the last written save, so that the next start can detect whether that save was lost.
public readonly record struct SaveWriteMarker(long SavesCounter, long WrittenAtUnixMs, string Build)
{
    const string FormatVersion = "1";

    public override string ToString()
        => string.Create(CultureInfo.InvariantCulture, $"{FormatVersion}|{SavesCounter}|{WrittenAtUnixMs}|{Build.Replace('|', '_')}");

    public static SaveWriteMarker? TryParse(string text) =>
        text.Trim().Split('|') is [FormatVersion, var counter, var writtenAt, var build]
        && long.TryParse(counter, CultureInfo.InvariantCulture, out var number) && long.TryParse(writtenAt, CultureInfo.InvariantCulture, out var time)
            ? new(number, time, build)
            : null;
}
