using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Game.Characters;

namespace Game.Summons;

/// The characters that a summon can give, in two rows. They walk while the strip is being dragged. Only visible ones are loaded.
public sealed class TavernHeroStrip : Component, IUpdate
{
    const float Edge = 50, FrontRow = 12, BackRow = 177, Step = .5f, Entrance = 150, EntranceSeconds = 1;

    readonly Dictionary<int, TavernItem> shown = [];
    readonly Stack<TavernItem> spare = [];
    readonly List<int> leaving = [];
    IReadOnlyList<ICharacter> tavernCharacters = [];
    SummonInstanceData? summon;
    float lastHorizontalPosition, entrance, room, start, width = TavernItem.Width;
    bool isWalking, lastShouldLookRight;

    public event Action<ICharacter>? ItemClicked;

    public required Scroll scroll { get; init; }

    public IReadOnlyList<ICharacter> Characters => tavernCharacters;

    /// Creates the scrollable row of characters that can be summoned. It is as wide as its parent.
    public static TavernHeroStrip Build(ISceneElement at)
    {
        var view = at.Viewport();
        var strip = view.Child("Strip");
        (strip.AnchorMin, strip.AnchorMax, strip.Pivot) = (Vector2.Zero, Vector2.UnitY, new(0, .5f));
        strip.Add(new Canvas { IsGroup = true, IsInline = true });
        return view.Object.Add(new TavernHeroStrip { scroll = strip.Add(new Scroll { IsTouchTarget = true, IsHorizontal = true, IsVertical = false }) });
    }

    public void Show(SummonInstanceData ofSummon, IReadOnlyList<ICharacter> characters)
    {
        var isSame = summon == ofSummon && characters.Select(one => one.BaseId).SequenceEqual(tavernCharacters.Select(one => one.BaseId));
        (summon, tavernCharacters) = (ofSummon, characters);
        LineUp();
        if (!isSame)
            foreach (var place in shown.Keys.ToArray()) PutAway(place);
        foreach (var (place, item) in shown) Fill(place, item);
    }

    /// Lets the characters enter from the side.
    public void IntroAnimation()
    {
        scroll.Normalized = Vector2.Zero;
        scroll.Object.Position += new Vector2(Entrance, 0);
        (lastHorizontalPosition, entrance) = (scroll.Object.Position.X, EntranceSeconds);
    }

    public void Update()
    {
        if (room != scroll.Object.Parent!.Size.X) LineUp();
        entrance -= Loop.UnscaledDelta;
        var position = scroll.Object.Position.X;
        var way = position - lastHorizontalPosition;
        lastHorizontalPosition = position;
        if (Math.Abs(way) > Step != isWalking) Walk(way > 0);
        ShowThoseInSight(Math.Max(0, -position) + Edge - start, room);      // during the entrance, loads those who will be visible afterwards
    }

    protected override void OnDisable()
    {
        foreach (var place in shown.Keys.ToArray()) PutAway(place);
        isWalking = false;
    }

    /// Arranges the characters. A few are centred; with more, the distances are adjusted so that none is cut off at the edge.
    void LineUp()
    {
        room = scroll.Object.Parent!.Size.X;
        var seen = MathF.Max(1, MathF.Round((room - 2 * Edge) / TavernItem.Width));
        width = tavernCharacters.Count < seen ? TavernItem.Width : (room - 2 * Edge) / seen;
        var length = tavernCharacters.Count * width + 2 * Edge;
        start = Edge + Math.Max(0, room - length) / 2;
        scroll.Object.SizeDelta = new(Math.Max(length, room), 0);
        foreach (var (place, item) in shown) item.Object.Position = item.Object.Position with { X = XOf(place) };
    }

    float XOf(int place) => start + place * width;

    void Walk(bool goesRight)
    {
        isWalking = !isWalking;
        if (isWalking) lastShouldLookRight = goesRight && entrance <= 0;
        foreach (var item in shown.Values) item.Walk(isWalking, lastShouldLookRight);
    }

    void ShowThoseInSight(float left, float seen)
    {
        var (first, last) = (Math.Max(0, (int)(left / width) - 1), Math.Min(tavernCharacters.Count - 1, (int)((left + seen) / width) + 1));
        foreach (var place in shown.Keys)
            if (place < first || place > last) leaving.Add(place);
        foreach (var place in leaving) PutAway(place);
        leaving.Clear();
        for (var place = first; place <= last; place++)
            if (!shown.ContainsKey(place)) Fill(place, shown[place] = spare.TryPop(out var free) ? free : Create());
    }

    void PutAway(int place)
    {
        shown.Remove(place, out var item);
        item!.Leave();
        item.Hidden();
        spare.Push(item);
    }

    TavernItem Create()
    {
        var item = TavernItem.Template.Create(scroll);
        item.onItemClicked += character => ItemClicked?.Invoke(character);
        return item;
    }

    /// Shows a character at this place. Every second one is in the back row.
    void Fill(int place, TavernItem item)
    {
        var isBehind = place % 2 == 1;
        item.Object.Position = new(XOf(place), isBehind ? BackRow : FrontRow);
        item.Object.Index = isBehind ? 0 : int.MaxValue;
        item.Object.SetActive(true);
        item.LoadCharacter(tavernCharacters[place], summon!, lastShouldLookRight, isWalking);
    }
}
