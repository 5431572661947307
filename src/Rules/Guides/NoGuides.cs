/*
 * Answers each lookup by character id with null, whatever the arguments.
 */
namespace Game.Guides;

public sealed class NoGuides : ICharacterGuidesDataProvider
{
    public GuideDataObject? GetForCharacterBaseId(int baseId, bool shouldHandleInflatedCharacter) => null;
}
