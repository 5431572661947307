/*
 * Yields a message for each problem in the sticker scenes, prefixed with the scene's place. The
 * checks are lazy and independent, so one scene can yield several messages.
 */
using Game.Stickers;
using Infrastructure.Content;

namespace Game.Art;

/// Checks that all stickers can be drawn.
sealed class StickerArtValidator(ContentReader reader, ContentValueCollection<StickerArtConfig> scenes) : IContentValidator
{
    public IEnumerable<string> Mistakes() => scenes.SelectMany(scene => Check(scene.Value).Select(mistake => $"{scene.Place}: {mistake}"));

    IEnumerable<string> Check(StickerArtConfig art)
    {
        if (art.Who.Count is 0 or > 2) yield return "shows one or two";
        foreach (var name in art.Who.Where(name => !Cast.Has(name))) yield return $"there is nobody \"{name}\"";
        if (!Act.All.ContainsKey(art.Pose)) yield return $"there is no pose \"{art.Pose}\"";
        // A prop is optional, so null passes.
        if (art.Prop is { } thing && !StickerArtPainter.HasThing(thing)) yield return $"there is no thing \"{thing}\"";
        // Only the existence of the landscape's file is checked, not its content.
        if (!File.Exists(Path.Combine(reader.Folder, "landscapes", $"{art.Land}.json"))) yield return $"there is no landscape \"{art.Land}\"";
    }
}
