using Game.StaticData.Tables;

namespace Game.Empire;

public sealed class PerKingdomStructureTypeData<T> : PerEnumData<KingdomStructureType, T>;
