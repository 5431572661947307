using Infrastructure.Content;

namespace Infrastructure.Localization;

/// Reads a text file with a line "Key = text" for each text. \n is a line break, \s a space at the start or end.
public static class LocalizationFileReader
{
    public static IEnumerable<KeyValuePair<string, string>> Read(string path)
    {
        using var reader = new StreamReader(ContentFileReader.Open(path));
        while (reader.ReadLine() is { } line)
        {
            if (line == "") continue;
            var middle = line.IndexOf(" = ", StringComparison.Ordinal);
            if (middle < 0) throw new InvalidDataException($"{path}: no \" = \" in \"{line}\"");
            yield return new(line[..middle], line[(middle + 3)..].Replace("\\n", "\n").Replace("\\s", " "));
        }
    }
}
