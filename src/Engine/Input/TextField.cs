using System.Globalization;
using System.Numerics;
using Engine.Drawing;
using Engine.Typography;
using Infrastructure.Device;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Engine.Input;

/// A text field with one or more lines. Editing begins with a touch or with Write().
public sealed partial class TextField : Graphic, IPointerHandler, ITextInputHandler
{
    const float CaretWidth = 2.5f, SamePlace = 8;
    const double Blink = 1, DoubleClick = .4;
    [Inject] readonly Keyboard? keyboard = null;
    [Inject] readonly IOperatingSystemServices platformServices = null!;
    readonly SKPaint paint = new();
    double moved;
    (double Time, Vector2 Point)? lastClick;
    bool isConfirmed, isOffered;
    string secret = "";

    /// Raised with the new text whenever the player has changed it.
    public event Action<string>? Changed;

    /// Raised when the player has finished typing: with the text, and whether he confirmed it.
    public event Action<string, bool>? Ended;

    /// Raised when the player typed characters that the field doesn't accept.
    public event Action? Refused;

    /// Shows the text. If it is longer than its parent, the part around the caret is visible.
    public required Label Label { get; init; }

    /// Shown while the field is empty.
    public required Label Hint { get; init; }

    public int Limit { get; set; } = int.MaxValue;

    /// Filters typed characters. Null accepts all.
    public Predicate<char>? Accepts { get; set; }

    /// Called when the player touches the text field. If it returns false, he can't edit the text.
    public Func<bool>? MayBegin { get; set; }

    /// Allows several lines: Enter begins a new one, unless Accepts refuses it. Long texts scroll up.
    public bool IsMultiline { get; init; }

    /// The first typed character replaces the old text, as in number fields.
    public bool ReplacesOnType { get; set; }

    /// Shows dots instead of the text.
    public bool IsPassword { get; set; }
    public bool IsWriting => keyboard?.FocusedInput == this;

    bool AcceptsNewlines => IsMultiline && Accepts?.Invoke('\n') != false;

    public string Text
    {
        get => IsPassword ? secret : Label.Text;
        set => Put(Truncate(value, Limit), value.Length);
    }

    /// Begins editing. With asDialogOpens, Escape closes the dialog as long as nothing was typed.
    public void Write(bool asDialogOpens = false)
    {
        if (IsWriting) return;
        isOffered = asDialogOpens;
        keyboard!.FocusedInput = this;
        if (ReplacesOnType) Select(0, Text.Length);
    }

    public void OnDown(Pointer pointer)
    {
        var isSecond = lastClick is var (time, point) && Loop.UnscaledTime - time < DoubleClick && Vector2.Distance(point, pointer.Point) < SamePlace;
        lastClick = isSecond ? null : (Loop.UnscaledTime, pointer.Point);
        if (!IsWriting) return;
        if (isSecond) SelectWord(IndexAt(pointer.Point));
        else MoveTo(IndexAt(pointer.Point));
    }

    /// Dragging selects text while the field has the focus. Otherwise it scrolls the list around the field.
    public bool OnMove(Pointer pointer)
    {
        if (IsWriting && lastClick is not null) Select(anchor, IndexAt(pointer.Point));
        return IsWriting;
    }

    public void OnUp(Pointer pointer, bool inside)
    {
        if (!inside || IsWriting || MayBegin?.Invoke() == false) return;
        Write();
        if (!ReplacesOnType) Select(IndexAt(pointer.Point));
    }

    public void OnText(string text)
    {
        var written = string.Concat(text.ReplaceLineEndings(AcceptsNewlines ? "\n" : " ").Where(character => !char.IsControl(character) || character == '\n'));
        var line = string.Concat(written.Where(character => Accepts?.Invoke(character) != false));
        isOffered &= line == "";
        if (line != "") Replace(Selection, line);
        if (line != written) Refused?.Invoke();
    }

    public void OnKey(Key key)
    {
        var (from, to) = Selection;
        var hasChosen = from < to;
        var before = StringInfo.ParseCombiningCharacters(Text).LastOrDefault(start => start < caret);
        var after = caret + StringInfo.GetNextTextElementLength(Text, caret);
        var line = new Vector2(0, Label.Style.LineHeight);
        switch (key)
        {
            case Key.Enter when AcceptsNewlines: OnText("\n"); break;
            case Key.Enter or Key.Escape:
                isConfirmed = key == Key.Enter;
                keyboard!.FocusedInput = null;
                break;
            case Key.Backspace: Replace(hasChosen ? (from, to) : (before, caret)); break;
            case Key.Delete: Replace(hasChosen ? (from, to) : (caret, after)); break;
            case Key.Left: MoveTo(hasChosen && !keyboard!.IsShiftHeld ? from : before); break;
            case Key.Right: MoveTo(hasChosen && !keyboard!.IsShiftHeld ? to : after); break;
            case Key.Up when IsMultiline: MoveTo(IndexNear(caretPlace - line)); break;
            case Key.Down when IsMultiline: MoveTo(IndexNear(caretPlace + line)); break;
            case Key.Home: MoveTo(IndexNear(caretPlace with { X = 0 })); break;
            case Key.End: MoveTo(IndexNear(caretPlace with { X = float.MaxValue })); break;
            case Key.SelectAll: Select(0, Text.Length); break;
            case Key.Copy or Key.Cut when hasChosen && !IsPassword:
                platformServices.Clipboard = Text[from..to];
                if (key == Key.Cut) Replace((from, to));
                break;
            case Key.Paste: OnText(platformServices.Clipboard); break;
        }
    }

    public bool PassesThrough(Key key) => isOffered && key == Key.Escape;

    public void OnFocusLost()
    {
        var isDone = isConfirmed;
        isConfirmed = false;
        Ended?.Invoke(Text, isDone);
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (!IsWriting) return;
        var (corner, style) = (CornerOf(Label.Object), Label.Style);
        if (!IsMultiline) corner.Y = (size.Y - style.LineHeight) / 2;
        if (anchor != caret) DrawSelection(canvas, corner);
        if ((Loop.UnscaledTime - moved) % Blink > Blink / 2) return;
        paint.Color = style.Color;
        canvas.DrawRect(corner.X + caretPlace.X, corner.Y + caretPlace.Y + (style.LineHeight - style.Size) / 2, CaretWidth, style.Size, paint);
    }

    protected override void OnDisable()
    {
        if (IsWriting) keyboard!.FocusedInput = null;
    }

    protected override void OnDestroy() => paint.Dispose();

    void Replace((int From, int To) part, string text = "")
    {
        var remaining = Text.Remove(part.From, part.To - part.From);
        var added = Truncate(text, Limit - remaining.Length);
        var changed = remaining.Insert(part.From, added);
        var isNew = changed != Text;
        Put(changed, part.From + added.Length);
        if (isNew) Changed?.Invoke(changed);
    }

    void Put(string text, int newCaret)
    {
        secret = IsPassword ? text : "";
        Label.Text = Shown(text);
        Hint.Object.SetActive(text == "");
        Select(newCaret);
    }

    string Shown(string text) => IsPassword ? new('•', text.Length) : text;

    void KeepCaretInSight()
    {
        var (place, room) = (Label.Object, Label.Object.Parent!.Size);
        if (IsMultiline)
        {
            var (above, line) = (caretPlace.Y, Label.Style.LineHeight);
            place.SizeDelta = place.SizeDelta with { Y = Math.Max(room.Y, Label.Measure(place.Size.X).Y) };
            place.Position = place.Position with { Y = Math.Max(0, Math.Clamp(place.Position.Y, above + line - room.Y, above)) };
            return;
        }
        var excess = Math.Max(0, PlaceAfter(Text.Length).X - room.X);
        place.SizeDelta = place.SizeDelta with { X = excess };    // a shorter text would otherwise be scrolled out of sight
        var shift = Math.Clamp(place.Position.X, -caretPlace.X, Math.Max(-caretPlace.X, room.X - CaretWidth - caretPlace.X));
        place.Position = place.Position with { X = Math.Min(0, shift) };
    }

    float Width(string text) => new Label { Style = Label.Style, Text = text }.Preferred.X;

    /// Cuts the text to at most `limit` chars, without splitting a character that consists of several of them, such as an emoji.
    static string Truncate(string text, int limit)
        => text.Length <= limit ? text : text[..StringInfo.ParseCombiningCharacters(text).LastOrDefault(start => start <= limit)];
}
