/*
 * Shows a notification with the attack glyph's icon when glyphs are unlocked.
 */
using Game.Campaign;
using Game.Notifications;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.Artifacts;

sealed class GlyphsUnlockToastListener(IProjectContextSignalBus signals, IGlyphDataProvider glyphs) : SignalListenerBase
{
    public override void Initialize() => listening.To<FeatureUnlockedSignal>(signals, signal =>
    {
        // The signal is also fired for other features, so without this check each of them would
        // announce glyphs.
        if (signal.Feature == UnlockItemType.Glyphs)
            signals.TryFire(new PresentSimpleNotificationSignal("Glyphs.UnlockToast".Translate(), null, glyphs.GetIcon(GlyphType.AddAttack)));
    });
}
