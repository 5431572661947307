namespace Game.Altars;

/// Why the target can't be upgraded here now, and at which altar it could continue.
public sealed record AltarBlockReason(string Text, AltarType? AltarButtonType = null);
