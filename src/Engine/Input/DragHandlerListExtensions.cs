namespace Engine.Input;

static class DragHandlerListExtensions
{
    /// The innermost handler that can be dragged in this direction, or the innermost of all if none can.
    public static IDragHandler? For(this IReadOnlyList<IDragHandler> handlers, bool upOrDown)
        => handlers.FirstOrDefault(handler => handler.CanDrag(upOrDown)) ?? (handlers is [var nearest, ..] ? nearest : null);
}
