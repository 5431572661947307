using Game.Campaign;
using Game.Notifications;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Artifacts;

sealed class GlyphsUnlockToastListener(IProjectContextSignalBus signals, IGlyphDataProvider glyphs) : IInitializable, IDisposable
{
    readonly Listening listening = new();

    public void Initialize() => listening.To<FeatureUnlockedSignal>(signals, signal =>
    {
        if (signal.Feature == UnlockItemType.Glyphs)
            signals.TryFire(new PresentSimpleNotificationSignal("Glyphs.UnlockToast".Translate(), null, glyphs.GetIcon(GlyphType.AddAttack)));
    });

    public void Dispose() => listening.Dispose();
}
