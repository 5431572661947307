using Infrastructure.Localization;

namespace Game.Characters.Definitions;

/// A class as players read of it: its name and description are keys of texts.
public sealed record CharacterClassData(CharacterClasses Id, string name, string Description)
{
    public string Name => name.Translate();
}
