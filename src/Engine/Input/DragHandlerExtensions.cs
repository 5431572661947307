namespace Engine.Input;

static class DragHandlerExtensions
{
    /// The first that can go that way; where none can, the innermost gives way a little.
    public static IDragHandler? For(this IReadOnlyList<IDragHandler> handlers, bool upOrDown)
        => handlers.FirstOrDefault(handler => handler.Goes(upOrDown)) ?? (handlers is [var nearest, ..] ? nearest : null);
}
