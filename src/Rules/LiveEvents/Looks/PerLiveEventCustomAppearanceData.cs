using Game.StaticData.Tables;

namespace Game.LiveEvents.Looks;

public sealed class PerLiveEventCustomAppearanceData<T> : PerEnumData<LiveEventCustomAppearance, T>;
