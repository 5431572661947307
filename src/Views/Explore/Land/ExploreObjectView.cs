using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Physics;
using Game.Avatars;
using Game.Campaign;
using Game.Characters;
using Game.Explore.Party;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData;
using Infrastructure.Wiring;

namespace Game.Explore.Land;

/// Shows an object of a land, and tells it of the player: who comes, who leaves, who taps.
public sealed class ExploreObjectView : Component
{
    const string Battle = "battle";
    const float AboveHeads = 190, SignSize = 66, BubbleWidth = 372, BubbleAir = 14;

    [Inject] readonly ISagaProgressManager saga = null!;
    [Inject] readonly ICharacterFactory characters = null!;
    SceneObject? bubble, sign;
    float bubbleAside;
    int sayings;

    public required ExploreObject One { get; init; }
    public required Collider Area { get; init; }

    /// None until a person has come, or if nobody stands there.
    public ExploreHeroController? Person { get; private set; }

    Vector2 Mouth => (Person?.Place ?? One.Place) * LandLayout.Tile;
    bool IsStage => One.Data.Picture == Battle;
    bool IsWon => saga.DidCompleteStage(One.Data.stageId!, SagaDifficulty.Normal);

    /// The player may stand before a low thing while it speaks.
    float Height => Person?.Height ?? Math.Max(AboveHeads, One.Data.Picture is { } look && ExploreLook.All.TryGetValue(look, out var drawn) ? drawn.Picture.Size.Y : 0);

    public static ExploreObjectView Create(SceneObject land, ExploreObject one, Ground physics)
    {
        var root = land.Standing(one.Id, one.Place);
        var reach = 2 * one.Data.Kind.Reach;
        var view = root.Add(new ExploreObjectView { One = one, Area = root.Child("Area").Center(reach * LandLayout.Tile, reach * LandLayout.Tile).Add(new Collider(physics) { IsRound = true }) });
        if (one.Data.Picture is { } name && ExploreLook.All.TryGetValue(name, out var look))
        {
            if (look.Shines) root.Paint(new Glow(Palette.Yellow, .5f)).Center(190, 150, y: 20).Pulses(least: .85f, most: 1.15f);
            root.Paint(look.Picture).Bottom(look.Picture.Size.X, look.Picture.Size.Y, y: -14);
        }
        return view;
    }

    /// Before a battle its strongest enemy stands there.
    public async Task LoadPerson(IHeroesMemoryPool pool, string poolTag, CancellationToken cancellation)
    {
        var who = One.Data.Character is { } known ? characters.CreateWithBaseInitials(known.id, null) : IsStage && !IsWon ? StrongestEnemy() : null;
        if (who is null || !IsAlive) return;
        Person = ExploreHeroController.Create(Object.Parent!, who, One.Place);
        Person.Object.SetActive(One.IsEnabled);
        if (!await Person.LoadHero(cancellation, pool, poolTag, One.Data.shouldLookRight && !IsStage)) return;
        if (sign is not null) Raise(sign);
        if (bubble is not null) RaiseBubble(bubble);
    }

    /// For a while, or until it says something else. Nothing is cut off at the edge for whoever stands there and reads.
    public void Say(string text, float seconds, Vector2 reader)
    {
        bubble?.Destroy();
        var turn = ++sayings;
        bubbleAside = WayIntoSight(reader.X * LandLayout.Tile);
        var speech = Object.Parent!.Speech(text, Side.Down, from: .5f - bubbleAside / BubbleWidth);
        bubble = speech.OnCanvas(SortingLayer.UI).Object;
        speech.Center(BubbleWidth, 100);
        bubble.Pivot = new(.5f, 0);
        RaiseBubble(bubble);
        speech.Pops();
        if (seconds > 0) Loop.Later(seconds, () => EndSaying(turn), token: DestroyToken);
    }

    protected override void OnCreate()
    {
        Listen(() => One.Changed += Refresh, () => One.Changed -= Refresh);
        Listen(() => Area.Entered += Enter, () => Area.Entered -= Enter);
        Listen(() => Area.Left += Leave, () => Area.Left -= Leave);
        if (One.CanBeClicked) Object.Child(One.Id).Add(new TouchArea()).Bottom(130, 150, y: -20).Touchable().Heard().Clicked += One.Click;
        if (IsStage) Listen<CampaignStageCompletedSignal>(_ => ShowStage());
        Refresh();
    }

    protected override void OnDestroy()
    {
        bubble?.Destroy();
        if (Person is { } person) person.Object.Destroy();
    }

    /// Who is spoken to turns round.
    void Enter(Walker player)
    {
        Person?.Avatar?.Animations.LookAt(player);
        One.Enter();
    }

    void Leave(Walker player) => One.Leave();

    void Refresh()
    {
        if (One.IsDestroyed)
        {
            Object.Destroy();
            return;
        }
        foreach (var part in (SceneObject?[])[Object, Person?.Object])
        {
            if (One.IsEnabled && part is { ActiveSelf: false }) part.Pops();
            part?.SetActive(One.IsEnabled);
        }
        (Area.IsTrigger, Area.Enabled) = (One.IsTrigger, One.IsColliderOn);
        if (IsStage) ShowStage();
    }

    /// Crossed swords over what is still to be fought, a tick over what is won.
    void ShowStage()
    {
        if (IsWon && Person is { } beaten)
        {
            beaten.Object.Destroy();
            Person = null;
        }
        sign?.Destroy();
        sign = Object.Child("Sign");
        if (!IsWon) sign.OnCanvas(SortingLayer.UI);                // a tick never covers a face
        var medal = sign.Paint(new MedalDisc(IsWon ? Palette.Green : Palette.Red)).Center(SignSize, SignSize);
        medal.Icon(IsWon ? "check" : "battle", SignSize * .66f);
        if (!IsWon) medal.Bobs(height: 12, seconds: 1.4f);
        Raise(sign);
    }

    void Raise(SceneObject raised) => raised.Position = new(0, Person is null ? 46 : Height + 52);
    void RaiseBubble(SceneObject raised) => raised.Position = Mouth + new Vector2(bubbleAside, Height + 48);

    /// As far as the tail still reaches the mouth.
    float WayIntoSight(float middle)
    {
        var (least, most) = Object.GetInParents<Camera>()!.Seen;
        var room = (most.X - least.X - BubbleWidth) / 2 - BubbleAir;
        return Math.Clamp(Math.Clamp(Mouth.X, middle - room, middle + room) - Mouth.X, -.4f * BubbleWidth, .4f * BubbleWidth);
    }

    void EndSaying(int turn)
    {
        if (turn != sayings) return;
        bubble?.Destroy();
        bubble = null;
    }

    ICharacter? StrongestEnemy()
    {
        var enemies = new List<ICharacter>();
        DataLoader.gamesStaticData.Campaign.Stages[One.Data.stageId!].GetLastWaveEnemies(enemies, 1, SagaDifficulty.Normal, characters);
        return enemies.FirstOrDefault();
    }
}
