/*
 * Opens the drawings and landscapes of the content folder and turns reading errors into messages
 * with the file's relative path. Files are checked in parallel, but the messages keep the ordinal
 * order of the paths. Drawings go through the reader that fits their folder, and landscapes are
 * searched for props without a drawing.
 */
using System.Xml;
using Game.Art.Landscapes;
using Infrastructure.Content;

namespace Game.Art;

/// Checks that all drawings and landscapes can be read, and that heroes know the colours that their drawings ask for.
public sealed class DrawingValidator(ContentReader reader, Rows<RaceAppearance> races) : IContentValidator
{
    readonly string drawings = Path.Combine(reader.Folder, "drawings"), landscapes = Path.Combine(reader.Folder, "landscapes");
    /// <summary>
    /// Lends its Choose method to the check of hero drawings. The parallel checks share it, and the
    /// race table needs at least one row, since First throws on an empty one.
    /// </summary>
    readonly Hero anyHero = new(new() { Race = races.Keys.First(), Outfit = "", Main = default, Trim = default }, races.Values.First());

    public IEnumerable<string> Mistakes() =>
        Directory.EnumerateFiles(drawings, "*.svg", SearchOption.AllDirectories).Concat(Directory.EnumerateFiles(landscapes, "*.json"))
            .Order(StringComparer.Ordinal).AsParallel().AsOrdered().SelectMany(CheckFile);

    IEnumerable<string> CheckFile(string path)
    {
        var place = Path.GetRelativePath(reader.Folder, path);
        try
        {
            // The layers are read at once, so a failure reaches the catch blocks below; only the
            // search for missing props runs later, when the result is enumerated.
            if (path.EndsWith(".json")) return MissingProps(ContentFileReader.Read<Layer[]>(path)).Select(mistake => $"{place}: {mistake}");
            // The first folder decides: heroes/outfit/x.svg is read as "heroes".
            Read(path, Path.GetRelativePath(drawings, path).Split(Path.DirectorySeparatorChar)[0]);
            return [];
        }
        catch (InvalidDataException e) { return [e.Message.Replace(path, place)]; }
        catch (Exception e) when (e is XmlException or FormatException) { return [$"{place}: {e.Message}"]; }
        catch (Exception e) when (e is IndexOutOfRangeException or InvalidOperationException) { return [$"{place}: a path or a transform is incomplete"]; }
    }

    /// <summary>
    /// Only whether reading succeeds matters, so the results are dropped. The choice of reader must
    /// match the one in DrawingLibrary.
    /// </summary>
    void Read(string path, string folder)
    {
        using var file = File.OpenRead(path);
        if (folder == "creatures") DrawingReader.Figure(file);
        else if (folder == "props") DrawingReader.Prop(file);
        else if (folder == "heroes") DrawingReader.Sketch(file).Recolored(anyHero.Choose);
        else DrawingReader.Sketch(file);
    }

    IEnumerable<string> MissingProps(IEnumerable<Layer> layers) =>
        from prop in layers.OfType<PlacedProp>()
        where !File.Exists(Path.Combine(drawings, "props", $"{prop.Name}.svg"))
        select $"there is no prop \"{prop.Name}\"";
}
