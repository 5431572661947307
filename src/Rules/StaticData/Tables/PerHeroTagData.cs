using Game.Characters;

namespace Game.StaticData.Tables;

public sealed class PerHeroTagData<T> : PerEnumData<HeroTagType, T>;
