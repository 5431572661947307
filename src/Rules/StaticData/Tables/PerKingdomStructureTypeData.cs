/*
 * Holds one value per kingdom structure type; undefined types throw.
 */
using Game.Empire;

namespace Game.StaticData.Tables;

public sealed class PerKingdomStructureTypeData<T> : PerEnumData<KingdomStructureType, T>;
