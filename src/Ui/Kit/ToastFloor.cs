using Engine;

namespace Game.Kit;

/// Marks the large buttons of a page that is full up to its top: toasts stand above them.
public sealed class ToastFloor : Component;
