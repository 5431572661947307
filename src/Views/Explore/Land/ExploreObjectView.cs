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

/// Displays an object in a land, an area that the player explores on foot, and notifies it when he approaches, leaves or clicks it.
public sealed class ExploreObjectView : Component, ILateUpdate
{
    const string Battle = "battle";
    const float AboveHeads = 190, SignSize = 66;
    const float PartyButtonWidth = 150, PartyButtonHeight = 166;
    const float BubbleWidth = 372, BubbleHeight = 100, BubbleMargin = 14, TailRoom = 48, Hat = 30, TopBar = 97;

    [Inject] readonly ISagaProgressManager saga = null!;
    [Inject] readonly ICharacterFactory characters = null!;
    [Inject] readonly ExploreMapVisuals visuals = null!;
    SceneObject? sign, touch;
    SpriteGraphic? bubble;
    int speechVersion;
    Walker? visitor;

    public required ExploreObject MapObject { get; init; }
    public required Collider Area { get; init; }

    /// The character who stands at this object of the explored land. Null while loading or if there is none.
    public ExploreHeroController? Person { get; private set; }

    public float Height => Person?.Height ?? (MapObject.Data.Picture is { } look && ExplorePropStyle.All.TryGetValue(look, out var drawn)
        ? drawn.Picture.Size.Y : 0);

    Vector2 Mouth => (Person?.Place ?? MapObject.Place) * LandPlacementExtensions.Tile;
    bool IsStage => MapObject.Data.Picture == Battle;
    bool IsWon => saga.DidCompleteStage(MapObject.Data.stageId!, SagaDifficulty.Normal);

    /// The height above which speech bubbles are placed. For low objects, leaves room for the player in front of them.
    float Head => Person is null ? Math.Max(AboveHeads, Height) : Height;

    public static ExploreObjectView Create(SceneObject land, ExploreObject one, ColliderRegistry physics)
    {
        var root = land.Standing(one.Id, one.Place);
        var reach = 2 * one.Data.Kind.Reach;
        var view = root.Add(new ExploreObjectView
        {
            MapObject = one,
            Area = root.Child("Area")
            .Center(reach * LandPlacementExtensions.Tile, reach * LandPlacementExtensions.Tile).Add(new Collider(physics) { IsRound = true })
        });
        if (one.Data.Picture is { } name && ExplorePropStyle.All.TryGetValue(name, out var style))
        {
            if (style.Shines) root.Paint(new Glow(Palette.Yellow, .5f)).Center(190, 150, y: 20).Pulses(least: .85f, most: 1.15f);
            root.Paint(style.Picture).Bottom(style.Picture.Size.X, style.Picture.Size.Y, y: -14);
        }
        return view;
    }

    /// Loads the character who stands at this place of an explored land. If there is a battle, that is the strongest enemy.
    public async Task LoadPerson(IHeroesMemoryPool pool, string poolTag, CancellationToken cancellation)
    {
        var who = MapObject.Data.Character is { } known ? characters.CreateWithBaseInitials(known.id, null) : IsStage && !IsWon ? StrongestEnemy() : null;
        if (who is null || !IsAlive) return;
        Person = ExploreHeroController.Create(Object.Parent!, who, MapObject.Place);
        Person.Object.SetActive(MapObject.IsEnabled);
        if (!await Person.LoadHero(cancellation, pool, poolTag, MapObject.Data.shouldLookRight && !IsStage)) return;
        if (sign is not null) Raise(sign);
    }

    /// Shows a speech bubble for some seconds, or until the next one. 0 for no time limit.
    public void Say(string text, float seconds)
    {
        bubble?.Object.Destroy();
        var turn = ++speechVersion;
        bubble = Object.Parent!.Speech(text, Side.Down).OnCanvas(SortingLayer.UI, order: 1).Center(BubbleWidth, BubbleHeight);
        bubble.Object.Pivot = new(.5f, 0);
        PlaceBubble(bubble);
        bubble.Pops();
        if (seconds > 0) Loop.Later(seconds, () => HideSpeech(turn), token: DestroyToken);
    }

    /// Updates the position of the speech bubble, since the player and the speaker can move.
    public void LateUpdate()
    {
        if (bubble is not null) PlaceBubble(bubble);
    }

    protected override void OnCreate()
    {
        Listen(() => MapObject.Changed += Refresh, () => MapObject.Changed -= Refresh);
        Listen(() => Area.Entered += Enter, () => Area.Entered -= Enter);
        Listen(() => Area.Left += Leave, () => Area.Left -= Leave);
        if (MapObject.CanBeClicked)
        {
            var area = Object.Child(MapObject.Id).Add(new TouchArea()).Bottom(130, 150, y: -20);
            area.Touchable().WithClickSound().Clicked += Click;
            touch = area.Object;
        }
        if (IsStage) Listen<CampaignStageCompletedSignal>(_ => ShowStage());
        Refresh();
    }

    protected override void OnDestroy()
    {
        bubble?.Object.Destroy();
        if (Person is { } person) person.Object.Destroy();
    }

    /// Activates the clicked object. Enemies are only activated when the party reaches them, so that closed fences can't be bypassed.
    void Click()
    {
        if (MapObject.IsFoe) visuals.playerController.WalkTo(MapObject.Place);
        else MapObject.Click();
    }

    /// Called when the player approaches this object of an explored land. If a character stands there, he turns towards the player.
    void Enter(Walker player)
    {
        visitor = player;
        Person?.Avatar?.Animations.LookAt(player);
        MapObject.Enter();
    }

    void Leave(Walker player) => MapObject.Leave();

    void Refresh()
    {
        if (MapObject.IsDestroyed)
        {
            Object.Destroy();
            return;
        }
        foreach (var part in (SceneObject?[])[Object, Person?.Object])
        {
            if (MapObject.IsEnabled && part is { ActiveSelf: false }) part.Pops();
            part?.SetActive(MapObject.IsEnabled);
        }
        (Area.IsTrigger, Area.Enabled) = (MapObject.IsTrigger, MapObject.IsColliderOn);
        if (IsStage) ShowStage();
    }

    /// Shows crossed swords above this battle on the map of a land that the party explores, or a check mark if the battle is won.
    void ShowStage()
    {
        if (IsWon && Person is { } beaten)
        {
            beaten.Object.Destroy();
            Person = null;
        }
        sign?.Destroy();
        sign = Object.Child("Sign");
        if (!IsWon) sign.OnCanvas(SortingLayer.UI);                // the check mark of a won battle stays behind the characters
        var medal = sign.Paint(new MedalDisc(IsWon ? Palette.Green : Palette.Red)).Center(SignSize, SignSize);
        medal.Icon(IsWon ? "check" : "battle", SignSize * .66f);
        if (!IsWon) medal.Bobs(height: 12, seconds: 1.4f);
        Raise(sign);
    }

    /// Places the sign of a map object above its character's head. The clickable area then includes the sign. For objects without a character it doesn't, so
    /// that the path behind them stays clickable.
    void Raise(SceneObject raised)
    {
        raised.Position = new(0, Person is null ? 46 : Height + 52);
        touch?.SizeDelta = touch.SizeDelta with { Y = Person is null ? Height : raised.Position.Y + SignSize };
    }

    /// Places the speech bubble above the speaker, or below him if the party or the top bar is in the way. Moves it sideways if it would leave the screen or
    /// be covered by the party button. Hidden if the speaker isn't visible.
    void PlaceBubble(SpriteGraphic bubble)
    {
        var (least, most) = Object.GetInParents<Camera>()!.VisibleBounds;
        var (mouth, margin, top) = (Mouth, BubbleWidth / 2 + BubbleMargin, most.Y - TopBar - BubbleMargin);
        var above = Math.Min(Head + TailRoom, top - BubbleHeight - mouth.Y);
        var isAbove = above >= (Person is null ? TailRoom : Head - Hat) && !(visitor?.Object.Position.Y > mouth.Y + LandPlacementExtensions.Tile / 2);
        var up = isAbove ? above : -BubbleHeight - TailRoom;
        var right = most.X - margin - (mouth.Y + up < least.Y + PartyButtonHeight ? PartyButtonWidth : 0);
        var aside = Math.Clamp(mouth.X, least.X + margin, right) - mouth.X;
        bubble.Object.Position = mouth + new Vector2(aside, up);
        bubble.PointTail(isAbove ? Side.Down : Side.Up, from: Math.Clamp(.5f - aside / BubbleWidth, .1f, .9f));
        bubble.Object.SetActive(mouth.X > least.X && mouth.X < most.X && mouth.Y + Head > least.Y && mouth.Y < top);
    }

    void HideSpeech(int turn)
    {
        if (turn != speechVersion) return;
        bubble?.Object.Destroy();
        bubble = null;
    }

    ICharacter? StrongestEnemy()
    {
        var enemies = new List<ICharacter>();
        DataLoader.gamesStaticData.Campaign.Stages[MapObject.Data.stageId!].GetLastWaveEnemies(enemies, 1, SagaDifficulty.Normal, characters);
        return enemies.FirstOrDefault();
    }
}
