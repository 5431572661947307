using System.Globalization;
using Engine;
using Engine.Building;
using Engine.Layout;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;

namespace Game.Tutorials.Intros;

/// Creates the pictures for the introductions of new features from a text such as "-pip tome*5 > pip@1.2": names of characters and items, with optional
/// amount (*) and scale (@). A dash mirrors the picture.
static class IntroPictureBuilder
{
    const float FigureHeight = 132, IconSize = 78;

    public static void AddTo(SceneObject place, string template, RgbColor background)
    {
        var well = place.Paint(new CardPictureBackground(background)).Fill();
        var row = well.Child("Things").Add(new Row { Spacing = 8, FitsContent = true }).Center(0, FigureHeight, y: -2).Shrinks(margin: 10);
        foreach (var thing in Read(template)) thing.AddTo(row);
    }

    /// The names in the text description of a tutorial picture that are neither a character nor an icon.
    public static IEnumerable<string> UnknownNames(string template)
        => Read(template).Select(thing => thing.Name).Where(name => !Cast.Has(name) && !DrawingLibrary.HasIcon(name));

    static IEnumerable<Thing> Read(string template) => template.Split(' ').Select(Thing.Parse);

    sealed record Thing(string Name, bool IsMirrored, string? Amount, float Size)
    {
        public static Thing Parse(string word)
        {
            var sized = word.TrimStart('-').Split('@');
            var counted = sized[0].Split('*');
            var name = counted[0] switch { ">" => "arrow", "+" => "plus", var other => other };
            return new(name, word[0] is '-' or '>', counted.ElementAtOrDefault(1), sized.Length > 1 ? float.Parse(sized[1], CultureInfo.InvariantCulture) : 1);
        }

        public void AddTo(Row row)
        {
            var isSomebody = Cast.Has(Name);
            var side = Size * (isSomebody ? FigureHeight : Name is "arrow" or "plus" ? IconSize / 2 : IconSize);
            var place = row.Child(Name).Center(isSomebody ? side * .78f : side, isSomebody ? FigureHeight : side);
            var picture = place.Child("Picture").Fill();
            if (isSomebody) picture.Figure(Name, side * .82f);
            else picture.Icon(Name, side);
            if (IsMirrored) picture.Mirrored();
            if (Amount is not null) place.Text($"×{Amount}", TextStyles.Number(26)).BottomRight(60, 32, x: 14, y: -10);
        }
    }
}
