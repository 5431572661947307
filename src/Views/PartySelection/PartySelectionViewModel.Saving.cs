using Game.Characters;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.PartySelection;

partial class PartySelectionViewModel
{
    const int LongestStackTrace = 1500;
    float subscribedAtRealtime = float.NegativeInfinity;
    bool isAccepted;

    /// Raised when the party is saved and the screen can be closed.
    public event Action? OnCloseRequested;

    /// Subscribes to the signal that confirms the party only while the screen is visible, since others use the same signal.
    public void OnViewEnabled()
    {
        subscribedAtRealtime = services.Now;
        services.parties.Signals.Subscribe<PartySelectionAcceptedSignal>(Accept);
    }

    public void OnViewDisabled() => services.parties.Signals.TryUnsubscribe<PartySelectionAcceptedSignal>(Accept);

    /// Called when the party selection closes, even if another screen replaces all others. Calls OnViewDismissed, unless the player has confirmed the party.
    public void OnViewClosing()
    {
        if (!isAccepted) OnViewDismissed?.Invoke();
    }

    /// Switches to another preset of the party. The previous party is saved in its own preset, unless it is empty.
    public void OnPartyPresetPickChanged(int presetIndex)
    {
        if (Draft.Heroes.Count > 0) PersistParty("presetChange");
        Draft.ChangePreset(presetIndex);
        OnPlayerSorts();
    }

    void Accept(PartySelectionAcceptedSignal signal)
    {
        isAccepted = true;
        PersistParty("acceptedSignal");
        OnCloseRequested?.Invoke();
    }

    void PersistParty(string trigger)
    {
        var (diagnostics, key, now) = (services.diagnostics, Draft.PartyKey, services.Now);
        List<ICharacter>? previous = diagnostics.ShouldReport(key, now) ? [] : null;
        if (previous is not null) services.parties.Progress.GetParty(key, previous);
        Draft.Persist();
        if (previous is null) return;

        SafeInvoker.Run(() =>
        {
            var facts = diagnostics.BuildEventParams(key, trigger, Battle.BattleConfigKey, TitleText,
                subscribedAfterBattleStart: subscribedAtRealtime >= diagnostics.LastBattleStartTime,
                Draft.Heroes.Count, previous, persistedParty: Draft.Heroes, now);
            services.analytics.ReportGenericEvent(StructurePartyPersistDiagnostics.ANALYTICS_EVENT_NAME, new Dictionary<string, object?>(facts));
            facts["stackTrace"] = string.Concat(Environment.StackTrace.Take(LongestStackTrace));
            BugsnagWrapper.Breadcrumb($"Structure party {key} persisted {trigger} during battle start", metadata: facts);
        });
    }
}
