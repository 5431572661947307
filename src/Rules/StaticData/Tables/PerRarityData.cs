using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerRarityData<T> : PerEnumData<ObjectRarity, T>
{
    protected override IReadOnlyList<ObjectRarity> Order => ObjectRarityExtension.OBJECT_RARITY_ORDER;
}
