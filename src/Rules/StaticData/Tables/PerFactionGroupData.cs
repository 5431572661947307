using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerFactionGroupData<T> : PerEnumData<FactionGroup, T>;
