using Infrastructure.Content;

namespace Infrastructure.Localization;

/// A file of texts: "Key = text" a line; \n breaks the line that the player reads, \s is a blank at its start or end.
public static class LocalizationFileReader
{
    public static IEnumerable<KeyValuePair<string, string>> Read(string path)
    {
        using var reader = new StreamReader(ContentFile.Open(path));
        while (reader.ReadLine() is { } line)
        {
            if (line == "") continue;
            var middle = line.IndexOf(" = ", StringComparison.Ordinal);
            if (middle < 0) throw new InvalidDataException($"{path}: no \" = \" in \"{line}\"");
            yield return new(line[..middle], line[(middle + 3)..].Replace("\\n", "\n").Replace("\\s", " "));
        }
    }
}
