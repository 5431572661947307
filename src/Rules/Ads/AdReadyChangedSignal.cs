
namespace Game.Ads;

/// Buttons of this placement should ask again whether an advertisement is ready.
public readonly record struct AdReadyChangedSignal(string Placement);
