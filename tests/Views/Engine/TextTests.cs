/*
 * Checks how Label measures, wraps, shortens, orders and colours text, for several scripts and for
 * markup. Some tests compare widths or places within the text; others draw into a bitmap and look
 * at the pixels. Many set the text beside a simpler one that must give the same result, so few
 * exact numbers depend on the fonts. Draw, Width and Drawn at the end are the common tools for
 * this.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Typography;
using Infrastructure.Localization;
using SkiaSharp;
using Xunit;

namespace Tests.Engine;

public class TextTests
{
    static readonly TextStyle style = new(FontStack.Of("M PLUS 1", 900), 40, SKColors.White);

    [Theory]
    [InlineData("Donaudampfschifffahrtsgesellschaft: ein Text, der bestimmt nicht in sein Kästchen passt.")]
    [InlineData("Улучшить здание прямо сейчас? Все строители заняты, а казна короля снова пуста.")]
    [InlineData("你的军队已经满了。快去战斗吧！你的军队已经满了。快去战斗吧！你的军队已经满了。快去战斗吧！")]
    public void No_text_leaves_its_rectangle(string text)
    {
        // Leaves 50 pixels on each side of the rectangle, where text that runs over would be
        // caught.
        var box = SKRectI.Create(50, 50, 300, 100);
        using var picture = new SKBitmap(400, 200);
        using var canvas = new SKCanvas(picture);
        canvas.Translate(box.Left, box.Top);
        // The text may wrap and shrink from 40 down to 26, and what still has no room is
        // shortened.
        var label = new Label { Style = style, Text = text }.Wrapped().AutoSize(smallest: 26).Shortened();
        label.Draw(canvas, new(box.Width, box.Height));

        var drawn = Drawn(picture).ToList();
        // An empty picture would pass the next check too.
        Assert.NotEmpty(drawn);
        Assert.DoesNotContain(drawn, pixel => !box.Contains(pixel));
    }

    [Theory, InlineData("W"), InlineData("😀")]
    public void A_word_wider_than_its_line_is_broken(string sign)
    {
        var label = new Label { Style = style, Text = string.Concat(Enumerable.Repeat(sign, 40)) };
        // Forty signs of size 40 are far wider than 300. The lower bound makes sure that the lines
        // are filled well and not broken after a sign or two.
        Assert.InRange(label.Measure(width: 300).X, 200, 300);
    }

    /// Words aren't cut, except for a long one if the text before it would be very short.
    [Theory]
    [InlineData("A shield works better together", "A shield works better tog", "A shield works better…")]
    [InlineData("A shield works", "A shield works", "A shield works")]
    [InlineData("Lord Wolfgangamadeus", "Lord Wolfgangama", "Lord Wolfgangama…")]
    public void A_line_without_room_for_all_ends_with_a_word(string text, string room, string seen)
    {
        // The width is just enough for the second text and an ellipsis. In the first case the cut
        // falls within "together", so the line goes back to the word before. In the last one that
        // would leave just "Lord", so the long word is cut.
        var size = new Vector2(new Label { Style = style, Text = room + "…" }.Preferred.X, 50);
        // The expected label already contains its ellipsis and isn't shortened, so equal pixels
        // mean that the same signs stand at the same places.
        Assert.Equal(Picture(new Label { Style = style, Text = seen }), Picture(new Label { Style = style, Text = text }.Shortened()));

        SKColor[] Picture(Label label)
        {
            using var picture = new SKBitmap(900, 60);
            using var canvas = new SKCanvas(picture);
            label.Aligned(Align.Start).Draw(canvas, size);
            return picture.Pixels;
        }
    }

    /// Words aren't divided unless that saves a line.
    [Theory]
    [InlineData("門まで来ています！急いで、アルドリック卿をクリック！", 16, "アルドリック卿をクリック！")]
    [InlineData("プレイすると利用規約とプライバシーポリシーに同意したことになります。", 23, "同意したことになります。")]
    [InlineData("符文能喚醒英雄的天賦。", 10, "天賦。")]
    [InlineData("Poisons the enemy for 2 turns.", 15, "for 2 turns.")]
    [InlineData("You still need 12 eggs.", 10, "12 eggs.")]
    [InlineData("14 gems every day: 520 in all", 12, "520 in all")]
    [InlineData("Every hero eats a lot — so do I.", 11, "lot — so do I.")]
    public void A_line_ends_with_a_phrase(string text, int signs, string lastLine)
    {
        // One unit more than the given number of full-width signs, so rounding can't push the last
        // one out: 16 signs of 40 give 641.
        var parent = new SceneObject("Text") { SizeDelta = new(signs * style.Size + 1, 200) };
        var label = parent.Add(new Label { Style = style, Text = text, Wraps = true });
        var start = text.Length - lastLine.Length;
        // The phrase starts at the left edge, the place one character before it is on a higher
        // line, and the text ends where the phrase alone would end. Together this means that the
        // last line is exactly this phrase.
        Assert.Equal(0, label.PlaceAfter(start).X, tolerance: 1);
        Assert.True(label.PlaceAfter(start - 1).Y < label.PlaceAfter(start).Y);
        Assert.Equal(new Label { Style = style, Text = lastLine }.Preferred.X, label.PlaceAfter(text.Length).X, tolerance: 1);
    }

    /// An icon or a character that the font lacks mustn't change the text beside it.
    [Theory]
    [InlineData("500<sprite name=gem>", "500", "<sprite name=gem>")]
    [InlineData("<nobr><sprite name=gem> 500</nobr>", "<sprite name=gem>", "\u00A0500")]
    [InlineData(" <sprite name=gem>a <b> <sprite name=gem></b>", "<sprite name=gem>a", "\u00A0<sprite name=gem>")]       // spaces around icons are never doubled
    [InlineData("„ <sprite name=gem>a“ <sprite name=gem>", "„<sprite name=gem>a“", "\u00A0<sprite name=gem>")]
    [InlineData("“ <sprite name=gem>a”", "“<sprite name=gem>", "a”")]
    [InlineData("Пётр🔥", "Пётр", "🔥")]
    [InlineData("I like it ❤", "I like it", "\u00A0❤")]
    public void Each_part_of_a_text_keeps_its_width(string text, params string[] parts)
        => Assert.Equal(parts.Sum(Width), Width(text), tolerance: 1);

    [Theory, InlineData("😀"), InlineData("❤"), InlineData("👍🏽"), InlineData("🏳️‍🌈")]
    public void Emojis_are_coloured(string emoji)
    {
        using var picture = Draw($"Yes! {emoji}");
        // White text has equal red and blue, even at its soft edges, so a clear difference must
        // come from the emoji.
        Assert.Contains(Drawn(picture), pixel => picture.GetPixel(pixel.X, pixel.Y) is var color && Math.Abs(color.Red - color.Blue) > 60);
    }

    /// A Hebrew text begins at the right, so its end is at the left.
    [Theory]
    [InlineData("שלום 20:30", "20:30 a שלום")]
    [InlineData("שלום, Rowan (12)", "Rowan (12) שלום")]
    [InlineData("שלום, Rowan 😀", "😀 Rowan שלום")]
    public void Numbers_and_names_in_a_Hebrew_text_run_to_the_right(string text, string sameBeginning)
    {
        using var picture = Draw(text);
        using var other = Draw(sameBeginning);
        // Compares about the left third, where both texts have the same signs. The rest may
        // differ.
        var width = (int)new Label { Style = style, Text = text }.Preferred.X / 3;
        Assert.All(Enumerable.Range(0, width), x => Assert.Equal(Enumerable.Range(0, 60).Select(y => other.GetPixel(x, y)), Enumerable.Range(0, 60).Select(y => picture.GetPixel(x, y))));
    }

    [Fact]
    public void Tags_colour_a_word_and_link_it()
    {
        var parent = new SceneObject("Text") { SizeDelta = new(400, 60) };
        // The link closes before the colour that was opened inside it, so the tags overlap and
        // each must still end at its own place.
        var label = parent.Add(new Label { Style = style, RichText = "Not <link=status_3><color=#00FF00>frozen</link></color> yet" });
        using var picture = new SKBitmap(400, 60);
        using var canvas = new SKCanvas(picture);
        label.Draw(canvas, parent.Size);

        // Groups the drawn pixels by the link found at their position. Pixels outside of any link
        // come under the key null, which a lookup allows.
        var linked = Drawn(picture).ToLookup(pixel => label.LinkAt(new(pixel.X, pixel.Y)), pixel => picture.GetPixel(pixel.X, pixel.Y));
        Assert.Contains(SKColors.Lime, linked["status_3"]);
        Assert.DoesNotContain(SKColors.White, linked["status_3"]);
        Assert.Contains(SKColors.White, linked[null]);
        Assert.DoesNotContain(SKColors.Lime, linked[null]);
    }

    [Fact]
    public void What_a_player_writes_is_no_markup()
    {
        const string name = "<size=900%>Bob</size> <<b> <3";
        var asItIs = new Label { Style = style, Text = name };
        var amongTags = new Label { Style = style, RichText = Markup.Literal(name) };
        // Equal sizes show that no tag took effect and no sign was lost, as a size of 900% or a
        // swallowed tag would change the measure.
        Assert.Equal(asItIs.Preferred, amongTags.Preferred);
    }

    [Fact]
    public void A_clock_changes_without_garbage_and_looks_like_any_text()
    {
        var (clock, text) = (new Label { Style = style with { Outline = SKColors.Red, OutlineWidth = 2 }, SmallestSize = 20 }, "12:45");
        using var picture = new SKBitmap(200, 60);
        using var canvas = new SKCanvas(picture);
        // The same buffer is used for all changes, so the test itself creates no garbage while it
        // counts.
        char[] buffer = [.. text];
        for (var round = 0; round < 2; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var digit = '0'; digit <= '9'; digit++)
            {
                // Changes the last digit, from 12:40 to 12:49.
                buffer[4] = digit;
                clock.SetText(buffer);
                clock.Draw(canvas, new(200, 60));
            }
            // The first round may allocate, for instance to prepare digits not drawn before. The
            // second shows the same ten times and must get by without.
            if (round > 0) Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        // The loop ended at 12:49, so the text is set back before the comparison with a fresh
        // label.
        clock.SetText(text);
        Assert.Equal(Bytes(clock), Bytes(new Label { Style = clock.Style, SmallestSize = 20, Text = text }));

        byte[] Bytes(Label label)
        {
            // Removes what was drawn before, since both labels use the same canvas.
            canvas.Clear();
            label.Draw(canvas, new(200, 60));
            return picture.Bytes;
        }
    }

    /// <summary>
    /// The second text of each case writes a doubled opening bracket for a literal one, so both
    /// must show the same signs.
    /// </summary>
    [Theory]
    [InlineData("<b>A</b><noparse><size=900%><b></noparse>", "A<<size=900%><<b>")]
    [InlineData("A<noparse></b>", "A<</b>")]
    public void Unparsed_text_stands_as_it_is(string text, string same) => Assert.Equal(Width(same), Width(text), tolerance: 3);

    [Fact]
    public void Each_language_writes_in_its_own_way()
    {
        // English and Turkish get the Japanese font for signs that the first one lacks, while
        // Chinese and Korean name their own.
        var fontStack = FontStack.Of("M PLUS 1", 900).Or("Noto Sans CJK JP", 700).In("zh-CN", "Noto Sans CJK SC", 700).In("ko", "Noto Sans CJK KR", 700);
        // The first sign has another shape in the Chinese font, and the i becomes a capital with a
        // dot in Turkish, so each of the three languages gives its own picture.
        var bone = new Label { Style = new(fontStack, 100, SKColors.White) { Capitals = true }, Text = "骨i" };
        HashSet<string> drawn = [];
        foreach (var language in (GameLanguages[])[GameLanguages.English, GameLanguages.SimplifiedChinese, GameLanguages.Turkish])
        {
            // Ends with each turn of the loop, which takes the language back before the next one
            // is set.
            using var stretch = Texts.Replace(language);
            using var picture = new SKBitmap(300, 200);
            using var canvas = new SKCanvas(picture);
            bone.Draw(canvas, new(300, 200));
            // Arrays in a set are compared by reference and would always count as different, so a
            // hash of their content is stored as text.
            drawn.Add(Convert.ToHexString(System.Security.Cryptography.SHA1.HashData(picture.Bytes)));
        }
        Assert.Equal(3, drawn.Count);
    }

    /// <summary>
    /// The caller owns the bitmap and has to dispose it.
    /// </summary>
    static SKBitmap Draw(string text)
    {
        var picture = new SKBitmap(600, 60);
        using var canvas = new SKCanvas(picture);
        new Label { Style = style, Text = text }.Aligned(Align.Start).Draw(canvas, new(600, 60));
        return picture;
    }

    /// <summary>
    /// Reads the text as markup, so tags take no room and sprites count with their width.
    /// </summary>
    static float Width(string text) => new Label { Style = style, RichText = text }.Preferred.X;

    /// <summary>
    /// Reads the pixels only when the result is enumerated, and again each time, so the bitmap must
    /// not be disposed before that.
    /// </summary>
    static IEnumerable<SKPointI> Drawn(SKBitmap picture)
        => from x in Enumerable.Range(0, picture.Width)
           from y in Enumerable.Range(0, picture.Height)
           where picture.GetPixel(x, y).Alpha > 0
           select new SKPointI(x, y);
}
