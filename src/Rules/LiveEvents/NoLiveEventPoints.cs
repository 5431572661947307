/*
 * Accepts notifications of live event actions with the interface's default behavior alone.
 */
namespace Game.LiveEvents;

public sealed class NoLiveEventPoints : ILiveEventsActionsNotifier;
