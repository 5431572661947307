using Game.Art;

namespace Game.Avatars.Vfx;

/// Identifies an effect for pooling: its name, its colour, and whether it continues until it is ended.
public readonly record struct VfxPoolKey(string Name, RgbColor? Glow, bool Lingers);
