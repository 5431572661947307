/*
 * Reads the looks of the characters and reports races, gear and creature drawings that don't
 * exist, and heroes that look alike. The lookups only ask whether a race or a drawing file exists;
 * the drawings are not opened here.
 */
using Infrastructure.Content;

namespace Game.Art;

/// Checks that all characters can be drawn.
sealed class CharacterArtValidator(ContentReader reader, Rows<RaceAppearance> races) : IContentValidator
{
    public IEnumerable<string> Mistakes()
    {
        CharacterLookReader looks;
        // The reader does its work in the constructor, so a broken table surfaces here. There are
        // then no looks to check, and its message is the only one returned.
        try { looks = new(Path.GetFullPath(reader.Folder)); }
        catch (InvalidDataException e) { return [e.Message]; }
        // The last query covers only tables under characters/heroes, so other characters may look
        // alike. Two missing head gears or weapons count as equal, and a different beard alone
        // doesn't tell heroes apart.
        return
        [
            .. from hero in looks.Heroes
               where !races.ContainsKey(hero.Value.Race)
               select $"{looks.Places[hero.Key]}: there is no race \"{hero.Value.Race}\"",
            .. from hero in looks.Heroes
               from gear in GearOf(hero.Value)
               where gear.Name != null && !DrawingLibrary.HasGear(gear.Kind, gear.Name)
               select $"{looks.Places[hero.Key]}: there is no {gear.Kind} \"{gear.Name}\"",
            .. from creature in looks.Creatures
               where !DrawingLibrary.HasCreature(creature.Value.Drawing)
               select $"{looks.Places[creature.Key]}: there is no drawing \"{creature.Value.Drawing}\"",
            .. from hero in looks.Heroes
               where looks.Places[hero.Key].StartsWith("characters/heroes", StringComparison.Ordinal)
               group looks.Places[hero.Key] by (hero.Value.Race, hero.Value.Outfit, hero.Value.Head, hero.Value.Weapon) into alike
               where alike.Count() > 1
               select $"{string.Join(", ", alike)}: the same race, outfit, head gear and weapon",
        ];
    }

    /// <summary>
    /// The kinds are also folder names: an off-hand called "torch" is looked up as
    /// drawings/heroes/off-hand/torch.svg. The caller skips null names.
    /// </summary>
    static (string Kind, string? Name)[] GearOf(Look look) =>
    [
        ("outfit", look.Outfit), ("head", look.Head), ("hair", look.Hair), ("beard", look.Beard), ("face", look.Face), ("mouth", look.Mouth),
        ("weapon", look.Weapon), ("off-hand", look.OffHand), ("back", look.Back),
    ];
}
