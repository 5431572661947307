using System.Globalization;
using System.Numerics;
using Engine.Drawing;
using Engine.Typography;
using Infrastructure.Wiring;
using SkiaSharp;

namespace Engine.Input;

/// What the player writes, in one line or in several. It begins with a touch, or by Write().
public sealed class TextField : Graphic, IPointerHandler, IWriter
{
    const float CaretWidth = 2.5f;
    const double Blink = 1;
    [Inject] readonly Keyboard? keyboard = null;
    readonly SKPaint paint = new();
    int caret;
    Vector2 caretPlace;
    double moved;
    bool isConfirmed, isUntouched, isOffered;
    string secret = "";

    /// With each change by the player.
    public event Action<string>? Changed;

    /// The player is done with it: the text, and whether he confirmed it.
    public event Action<string, bool>? Ended;

    /// What the player wrote had signs in it that the field doesn't accept.
    public event Action? Refused;

    /// Shows the text, from the left. Where the text is longer than its parent, the parent shows a part of it.
    public required Label Label { get; init; }

    /// Shown as long as there is no text.
    public required Label Hint { get; init; }

    public int Limit { get; set; } = int.MaxValue;

    /// Other signs are left out of what the player writes.
    public Predicate<char>? Accepts { get; set; }

    /// Asked at each touch. Where the answer is no, nobody writes yet.
    public Func<bool>? MayBegin { get; set; }

    /// Enter begins a new line, unless none is accepted. Longer texts than its room move up.
    public bool HasLines { get; init; }

    /// What is written first takes the place of what stood there, as in fields for a number.
    public bool BeginsAnew { get; set; }

    /// Shows only that something is written.
    public bool IsSecret { get; set; }
    public bool IsWriting => keyboard?.Writer == this;

    bool TakesLines => HasLines && Accepts?.Invoke('\n') != false;

    public string Text
    {
        get => IsSecret ? secret : Label.Text;
        set => Put(Cut(value, Limit), value.Length);
    }

    /// A dialog may open with it. As long as nothing is written then, the key that leads back closes the dialog.
    public void Write(bool asDialogOpens = false)
    {
        if (IsWriting) return;
        (isUntouched, isOffered) = (BeginsAnew, asDialogOpens);
        keyboard!.Writer = this;
    }

    public void OnDown(Pointer pointer) { }

    public void OnUp(Pointer pointer, bool inside)
    {
        if (inside && !IsWriting && MayBegin?.Invoke() != false) Write();
    }

    public void OnText(string text)
    {
        var written = string.Concat(text.ReplaceLineEndings(TakesLines ? "\n" : " ").Where(sign => !char.IsControl(sign) || sign == '\n'));
        var line = string.Concat(written.Where(sign => Accepts?.Invoke(sign) != false));
        if (isUntouched && line != "") Put("", 0);
        isUntouched = false;
        isOffered &= line == "";
        var added = Cut(line, Limit - Text.Length);
        Change(Text.Insert(caret, added), caret + added.Length);
        if (line != written) Refused?.Invoke();
    }

    public void OnKey(Key key)
    {
        isUntouched = false;
        var before = StringInfo.ParseCombiningCharacters(Text).LastOrDefault(start => start < caret);
        var after = caret + StringInfo.GetNextTextElementLength(Text, caret);
        switch (key)
        {
            case Key.Enter when TakesLines: OnText("\n"); break;
            case Key.Enter or Key.Escape:
                isConfirmed = key == Key.Enter;
                keyboard!.Writer = null;
                break;
            case Key.Backspace: Change(Text.Remove(before, caret - before), before); break;
            case Key.Delete: Change(Text.Remove(caret, after - caret), caret); break;
            case Key.Left: Put(Text, before); break;
            case Key.Right: Put(Text, after); break;
            case Key.Home: Put(Text, 0); break;
            case Key.End: Put(Text, Text.Length); break;
        }
    }

    public bool Shares(Key key) => isOffered && key == Key.Escape;

    public void OnLeft()
    {
        var isDone = isConfirmed;
        isConfirmed = false;
        Ended?.Invoke(Text, isDone);
    }

    public override void Draw(SKCanvas canvas, Vector2 size)
    {
        if (!IsWriting || (Loop.UnscaledTime - moved) % Blink > Blink / 2) return;
        var (text, height) = (Label.Object, HasLines ? Label.Style.LineHeight : size.Y);
        var corner = this.ToLocal(Label.ToWorld(text.Min + new Vector2(0, text.Size.Y))) - Object.Min;
        var top = (HasLines ? size.Y - corner.Y + caretPlace.Y : 0) + (height - Label.Style.Size) / 2;
        paint.Color = Label.Style.Color;
        canvas.DrawRect(corner.X + caretPlace.X, top, CaretWidth, Label.Style.Size, paint);
    }

    protected override void OnDisable()
    {
        if (IsWriting) keyboard!.Writer = null;
    }

    protected override void OnDestroy() => paint.Dispose();

    void Change(string text, int newCaret)
    {
        var isNew = text != Text;
        Put(text, newCaret);
        if (isNew) Changed?.Invoke(text);
    }

    void Put(string text, int newCaret)
    {
        secret = IsSecret ? text : "";
        Label.Text = Shown(text);
        Hint.Object.SetActive(text == "");
        caret = Math.Min(newCaret, text.Length);
        caretPlace = HasLines && Object?.Scene is not null ? Label.PlaceAfter(caret) : new(Width(Shown(text[..caret]) + "|") - Width("|"), 0);     // blanks at the end of a line have no width
        moved = Object?.Scene is null ? 0 : Loop.UnscaledTime;
        KeepCaretInSight();
    }

    string Shown(string text) => IsSecret ? new('•', text.Length) : text;

    void KeepCaretInSight()
    {
        var (place, room) = (Label.Object, Label.Object.Parent!.Size);
        if (HasLines)
        {
            var (above, line) = (caretPlace.Y, Label.Style.LineHeight);
            place.SizeDelta = place.SizeDelta with { Y = Math.Max(room.Y, Label.Measure(place.Size.X).Y) };
            place.Position = place.Position with { Y = Math.Max(0, Math.Clamp(place.Position.Y, above + line - room.Y, above)) };
            return;
        }
        var shift = Math.Clamp(place.Position.X, -caretPlace.X, Math.Max(-caretPlace.X, room.X - CaretWidth - caretPlace.X));
        place.Position = place.Position with { X = Math.Min(0, shift) };
    }

    float Width(string text) => new Label { Style = Label.Style, Text = text }.Preferred.X;

    /// As long as allowed, without half a sign at the end.
    static string Cut(string text, int limit)
        => text.Length <= limit ? text : text[..StringInfo.ParseCombiningCharacters(text).LastOrDefault(start => start <= limit)];
}
