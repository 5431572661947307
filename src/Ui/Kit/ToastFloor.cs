using Engine;

namespace Game.Kit;

/// Marks the large buttons and the rewards of a page that is full up to its top: toasts stand above the highest of them.
public sealed class ToastFloor : Component;
