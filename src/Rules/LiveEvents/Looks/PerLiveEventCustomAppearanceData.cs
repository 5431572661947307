/*
 * Keeps one value per event theme and logs an error, instead of throwing, when SetUndefined
 * receives an unsupported theme.
 */
using Game.StaticData.Tables;
using Infrastructure.Logging;

namespace Game.LiveEvents.Looks;

public sealed class PerLiveEventCustomAppearanceData<T> : PerEnumData<LiveEventCustomAppearance, T>
{
    protected override void SetUndefined(LiveEventCustomAppearance appearance) =>
        VududuzLogger.LogError($"PerLiveEventCustomAppearanceData: SetData: Unsupported enum value {appearance}");
}
