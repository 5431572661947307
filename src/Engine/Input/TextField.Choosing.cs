using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Engine.Input;

/// The part that handles the text field's caret and selection.
partial class TextField
{
    const byte ChosenAlpha = 70;
    int caret, anchor;
    Vector2 caretPlace, anchorPlace;

    (int From, int To) Selection => (Math.Min(anchor, caret), Math.Max(anchor, caret));

    /// Moves the caret to this position in the text. With Shift held, extends the selection to it.
    void MoveTo(int textPosition) => Select(keyboard!.IsShiftHeld ? anchor : textPosition, textPosition);

    void SelectWord(int textPosition)
    {
        var (from, to) = (textPosition, textPosition);
        while (from > 0 && IsInWord(Text[from - 1])) from--;
        while (to < Text.Length && IsInWord(Text[to])) to++;
        Select(from, to);
    }

    bool IsInWord(char character) => IsPassword || !char.IsWhiteSpace(character) && !char.IsSymbol(character)
        && (!char.IsPunctuation(character) || character is '\'' or '’');

    void Select(int textPosition) => Select(textPosition, textPosition);

    void Select(int from, int to)
    {
        (anchor, caret) = (Math.Min(from, Text.Length), Math.Min(to, Text.Length));
        (anchorPlace, caretPlace) = (PlaceAfter(anchor), PlaceAfter(caret));
        moved = Object?.Scene is null ? 0 : Loop.UnscaledTime;
        KeepCaretInSight();
    }

    /// The caret's position behind this many characters, from the text's upper left corner.
    Vector2 PlaceAfter(int signs) => IsMultiline && Object?.Scene is not null
        ? Label.PlaceAfter(signs)
        : new(Width(Shown(Text[..signs]) + "|") - Width("|"), 0);     // spaces at the end of a line are measured with a character behind them

    /// The index of the character in the text field that is closest to this point of the screen.
    int IndexAt(Vector2 point)
    {
        var place = Label.ToLocal(Label.WorldAt(point)) - Label.Object.Min;
        var (y, height) = (Label.Object.Size.Y - place.Y, Label.Style.LineHeight);
        return IndexNear(new(place.X, Math.Clamp(MathF.Floor(y / height) * height, 0, PlaceAfter(Text.Length).Y)));
    }

    /// The index of the character closest to a position within the text.
    int IndexNear(Vector2 place)
    {
        int[] starts = [.. StringInfo.ParseCombiningCharacters(Text), Text.Length];
        var (next, end) = (0, starts.Length);                     // the caret goes before the first character that lies behind the point
        while (next < end)
        {
            var middle = (next + end) / 2;
            if (IsBehind(PlaceAfter(starts[middle]))) end = middle;
            else next = middle + 1;
        }
        if (next == 0 || next == starts.Length) return next == 0 ? 0 : Text.Length;
        var (before, after) = (PlaceAfter(starts[next - 1]), PlaceAfter(starts[next]));
        return starts[before.Y == after.Y && after.X - place.X < place.X - before.X ? next : next - 1];

        bool IsBehind(Vector2 other)
        {
            var lines = MathF.Round((other.Y - place.Y) / Label.Style.LineHeight);
            return lines > 0 || lines == 0 && other.X > place.X;
        }
    }

    void DrawSelection(SKCanvas canvas, Vector2 corner)
    {
        var (start, end) = anchor < caret ? (anchorPlace, caretPlace) : (caretPlace, anchorPlace);
        var (container, height) = (Label.Object.Parent!, Label.Style.LineHeight);
        var (edge, lines) = (CornerOf(container), (int)MathF.Round((end.Y - start.Y) / height));
        paint.Color = Label.Style.Color.WithAlpha(ChosenAlpha);
        canvas.Save();
        canvas.ClipRect(SKRect.Create(edge.X, edge.Y, container.Size.X, container.Size.Y));
        for (var line = 0; line <= lines; line++)
        {
            var (left, right) = (line == 0 ? start.X : 0, line == lines ? end.X : container.Size.X);
            canvas.DrawRect(corner.X + left, corner.Y + start.Y + line * height, right - left, height, paint);
        }
        canvas.Restore();
    }

    /// The upper left corner of an object, relative to that of this text field.
    Vector2 CornerOf(SceneObject o)
    {
        var corner = this.ToLocal(o.ToWorld(o.Min + new Vector2(0, o.Size.Y))) - Object.Min;
        return corner with { Y = Object.Size.Y - corner.Y };
    }
}
