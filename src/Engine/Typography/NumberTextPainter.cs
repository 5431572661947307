using System.Buffers;
using System.Collections.Concurrent;
using System.Numerics;
using SkiaSharp;

namespace Engine.Typography;

/// Draws a timer or an amount from characters that were shaped in advance, so that it can change every frame without allocating.
sealed class NumberTextPainter
{
    static readonly SearchValues<char> known = SearchValues.Create("0123456789 .,:/+-−%×dhmsDHMSK");
    static readonly char[] digits = [.. "0123456789"];
    static readonly ConcurrentDictionary<(Font Font, float Size, char Sign), (SKTextBlob? Shape, float Width)> letters = [];
    readonly char[] characters = new char[16];
    int length;
    TextStyle? style;
    Font? font;

    public ReadOnlySpan<char> Text => characters.AsSpan(0, length);

    /// Sets the text. False if it isn't a number or is too long.
    public bool TrySet(ReadOnlySpan<char> text)
    {
        if (text.Length > characters.Length || text.ContainsAnyExcept(known)) return false;
        text.CopyTo(characters);
        length = text.Length;
        return true;
    }

    public float Width(TextStyle newStyle)
    {
        if (style != newStyle) (style, font) = (newStyle, newStyle.Face.Find("0"));
        var width = 0f;
        foreach (var character in Text) width += Letter(character).Width;
        return width;
    }

    public void Draw(SKCanvas canvas, OutlinedTextPainter textPainter, Vector2 size, Label label)
    {
        var width = Width(label.Style);
        var smallest = label.SmallestSize == 0 ? 1 : label.SmallestSize / style!.Size;
        var scale = Math.Clamp(size.X / width, Math.Min(smallest, 1), 1);
        var room = size / scale;
        var left = (room.X - width) * (int)label.Horizontal / 2;
        var foot = (room.Y - style!.LineHeight) * (int)label.Vertical / 2 + style.LineHeight / 2 + font!.Middle * style.Size;
        canvas.Save();
        canvas.Scale(scale);
        Draw(canvas, textPainter, new(left, foot), isOutline: true);
        Draw(canvas, textPainter, new(left, foot), isOutline: false);
        canvas.Restore();
    }

    void Draw(SKCanvas canvas, OutlinedTextPainter textPainter, SKPoint at, bool isOutline)
    {
        var extraThickness = font!.OutlineWidth(style!);
        foreach (var character in Text)
        {
            var (shape, width) = Letter(character);
            if (shape is not null && isOutline) textPainter.DrawOutline(canvas, shape, at, style!, extraThickness);
            else if (shape is not null) textPainter.Draw(canvas, shape, at, style!.Color, extraThickness);
            at.X += width;
        }
    }

    /// The glyph of a letter, digit or sign, with its width. Cached. The first digit also creates the glyphs of all others, since a timer will soon need
    /// them.
    (SKTextBlob? Shape, float Width) Letter(char character)
    {
        if (letters.TryGetValue((font!, style!.Size, character), out var letter)) return letter;
        foreach (var other in char.IsAsciiDigit(character) ? digits : [character])
        {
            var text = other.ToString();
            letters[(font!, style.Size, other)] = (font!.Shape(text, style with { Italic = false }), font.Width(text, style.Size));
        }
        return letters[(font!, style.Size, character)];
    }
}
