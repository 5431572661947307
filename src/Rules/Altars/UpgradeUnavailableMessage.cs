namespace Game.Altars;

/// Why an altar can't upgrade the selected character now, and at which altar he could be upgraded instead.
public sealed record UpgradeUnavailableMessage(string Text, AltarType? AltarButtonType = null);
