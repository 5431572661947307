using Infrastructure.Localization;

namespace Game.Characters.Definitions;

/// A character class, with the localization keys of its name and description.
public sealed record CharacterClassData(CharacterClasses Id, string name, string Description)
{
    public string Name => name.Translate();
}
