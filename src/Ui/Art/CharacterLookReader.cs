using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using System.Text.Json.Serialization;
using Game.Characters;
using Game.Characters.Definitions;
using Infrastructure.Content;

namespace Game.Art;

/// Reads the "look" of all characters directly from their tables, since the first screen needs it before the content is loaded.
sealed class CharacterLookReader
{
    public CharacterLookReader(string folder)
    {
        foreach (var path in TableSet.MarkOf(typeof(CharacterBaseData))!.Paths)
            foreach (var (name, row) in ContentFileReader.Named<Row>(Path.Combine(folder, path)))
            {
                var place = Places[name] = $"{path}: {name}.look";
                if (row.Look.TryGetProperty("drawing", out _)) Creatures[name] = ContentFileReader.Read<CreatureLook>(row.Look, place);
                else Heroes[name] = row.Dress(ContentFileReader.Read<Look>(row.Look, place));
                if (path.EndsWith("dragons")) Dragons.Add(name);
            }
    }

    /// The place in the content where each character's look is defined, for error messages.
    public Dictionary<string, string> Places { get; } = [];
    public Dictionary<string, Look> Heroes { get; } = [];
    public Dictionary<string, CreatureLook> Creatures { get; } = [];
    public List<string> Dragons { get; } = [];

    [JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Skip)]
    sealed record Row(string DisplayName, string ClassId, string? Faction, string? CharValue, [property: JsonRequired] JsonElement Look)
    {
        ObjectRarity Rarity => Enum.Parse<ObjectRarity>(CharValue ?? nameof(ObjectRarity.Common), ignoreCase: true);

        public Look Dress(Look look) => look with { Name = DisplayName, Class = Kebab(ClassId), Faction = Kebab(Faction), Rarity = Rarity };

        /// Converts names to those of icons: "ArmsReach" becomes "arms-reach".
        [return: NotNullIfNotNull(nameof(name))]
        static string? Kebab(string? name) => name == null ? null : JsonNamingPolicy.KebabCaseLower.ConvertName(name);
    }
}
