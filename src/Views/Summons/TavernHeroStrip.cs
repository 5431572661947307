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
    public static TavernHeroStrip Build(ISceneElement parent)
    {
        var view = parent.Viewport();
        var strip = view.Child("Strip");
        (strip.AnchorMin, strip.AnchorMax, strip.Pivot) = (Vector2.Zero, Vector2.UnitY, new(0, .5f));
        strip.Add(new Canvas { IsGroup = true, IsInline = true });
        return view.Object.Add(new TavernHeroStrip { scroll = strip.Add(new Scroll { IsTouchTarget = true, IsHorizontal = true, IsVertical = false }) });
    }

    public void Show(SummonInstanceData newSummon, IReadOnlyList<ICharacter> characters)
    {
        var isSame = summon == newSummon && characters.Select(one => one.BaseId).SequenceEqual(tavernCharacters.Select(one => one.BaseId));
        (summon, tavernCharacters) = (newSummon, characters);
        LineUp();
        if (!isSame)
            foreach (var index in shown.Keys.ToArray()) ReleaseItem(index);
        foreach (var (index, item) in shown) Fill(index, item);
    }

    /// Lets the row of characters that the summon can give enter from the side.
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
        var distance = position - lastHorizontalPosition;
        lastHorizontalPosition = position;
        if (Math.Abs(distance) > Step != isWalking) Walk(distance > 0);
        ShowThoseInSight(Math.Max(0, -position) + Edge - start, room);      // during the entrance, loads those who will be visible afterwards
    }

    protected override void OnDisable()
    {
        foreach (var index in shown.Keys.ToArray()) ReleaseItem(index);
        isWalking = false;
    }

    /// Arranges the characters that a summon can give in the scrollable strip. A few are centred; with more, the distances are adjusted so that none is cut
    /// off at the edge.
    void LineUp()
    {
        room = scroll.Object.Parent!.Size.X;
        var seen = MathF.Max(1, MathF.Round((room - 2 * Edge) / TavernItem.Width));
        width = tavernCharacters.Count < seen ? TavernItem.Width : (room - 2 * Edge) / seen;
        var length = tavernCharacters.Count * width + 2 * Edge;
        start = Edge + Math.Max(0, room - length) / 2;
        scroll.Object.SizeDelta = new(Math.Max(length, room), 0);
        foreach (var (index, item) in shown) item.Object.Position = item.Object.Position with { X = XOf(index) };
    }

    float XOf(int index) => start + index * width;

    void Walk(bool goesRight)
    {
        isWalking = !isWalking;
        if (isWalking) lastShouldLookRight = goesRight && entrance <= 0;
        foreach (var item in shown.Values) item.Walk(isWalking, lastShouldLookRight);
    }

    void ShowThoseInSight(float left, float seen)
    {
        var (first, last) = (Math.Max(0, (int)(left / width) - 1), Math.Min(tavernCharacters.Count - 1, (int)((left + seen) / width) + 1));
        foreach (var index in shown.Keys)
            if (index < first || index > last) leaving.Add(index);
        foreach (var index in leaving) ReleaseItem(index);
        leaving.Clear();
        for (var index = first; index <= last; index++)
            if (!shown.ContainsKey(index)) Fill(index, shown[index] = spare.TryPop(out var free) ? free : Create());
    }

    void ReleaseItem(int index)
    {
        shown.Remove(index, out var item);
        item!.ClearCharacter();
        item.Hidden();
        spare.Push(item);
    }

    TavernItem Create()
    {
        var item = TavernItem.Template.Create(scroll);
        item.onItemClicked += character => ItemClicked?.Invoke(character);
        return item;
    }

    /// Shows a character at this place in the tavern's row of characters. Every second one is in the back row.
    void Fill(int index, TavernItem item)
    {
        var isBehind = index % 2 == 1;
        item.Object.Position = new(XOf(index), isBehind ? BackRow : FrontRow);
        item.Object.Index = isBehind ? 0 : int.MaxValue;
        item.Object.SetActive(true);
        item.LoadCharacter(tavernCharacters[index], summon!, lastShouldLookRight, isWalking);
    }
}
