namespace Game.Guides;

public interface ICharacterGuidesDataProvider
{
    /// An inflated id is that of a stronger copy, which shares its guide.
    GuideDataObject? GetForCharacterBaseId(int baseId, bool shouldHandleInflatedCharacter);
}
