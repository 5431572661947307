using System.Numerics;
using Engine;
using Engine.Audio;
using Engine.Building;
using Engine.Drawing;
using Game.Art;
using Game.Art.Bodies;
using Game.Art.Magic;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Sounds;
using Game.StaticData;
using Game.Widgets.Colors;
using Infrastructure.Logging;

namespace Game.Avatars;

/// What all avatars of one character have in common. It follows from how the character is drawn.
public sealed class AvatarTemplate
{
    const float DrawnHeight = 100, Giant = 1.5f, LeastBoss = 1.3f, LeastOnTwoTiles = 1.9f;
    const float Tall = 1.2f, Broadest = 400, HumanBreadth = 60;
    static readonly Tone plainGlow = 0xFFB53E;
    static readonly EffectPicture ghostTail = new("soul", null);

    readonly float breadth, reach;

    /// Reads drawings: not for the main thread.
    public AvatarTemplate(int baseId, CharacterBaseData baseData)
    {
        (BaseId, BaseData) = (baseId, baseData);
        var skeletalFigure = Find(baseData.CharClass);
        Name = skeletalFigure is null ? $"{baseData.CharClass}?" : baseData.CharClass;
        Body = Body.Of(Name);
        var drawn = (skeletalFigure?.Height ?? DrawnHeight) / DrawnHeight;
        Size = Math.Max(drawn, baseData.TileWidth > 1 ? LeastOnTwoTiles : baseData.type == CharacterTypes.CharacterTypeBoss ? LeastBoss : 0);
        ActorHeight = AvatarAnimationParams.HumanHeight * Size / drawn;
        breadth = (skeletalFigure?.ShadowBounds.Width ?? HumanBreadth) / DrawnHeight * ActorHeight;
        reach = (skeletalFigure?.Reach() ?? DrawnHeight) / DrawnHeight * ActorHeight;
        Glow = Cast.GlowOf(Name) ?? plainGlow;
        HasHead = skeletalFigure?.Bones.Any(bone => bone.Name == "head") == true;
        HasGhostTail = Cast.Heroes.ContainsKey(Name);
        DiedSound = baseData.IsDragon || Size > Giant ? Effects.Roar
            : Cast.Heroes.GetValueOrDefault(Name)?.Race == "skeleton" ? Effects.Bones : Effects.Fall;
    }

    public int BaseId { get; }
    public CharacterBaseData BaseData { get; }

    /// Among the cast. Who can't be drawn is a stranger.
    public string Name { get; }
    public Body Body { get; }

    /// 1 is as high as a human.
    public float Size { get; }

    /// A human drawn as large as this one.
    public float ActorHeight { get; }

    /// The colour of its magic.
    public Tone Glow { get; }
    public Sound DiedSound { get; }
    public bool HasHead { get; }
    public bool HasGhostTail { get; }

    /// How much smaller it stands alone on a stage that a human of this scale fills, so that giants have room, and whoever is broad.
    public float ShareOfStage(float scale, float giantHeight) => Math.Min(Size > Tall ? giantHeight / Size : 1, Broadest / (breadth * scale));

    /// The same in a frame, which would cut off a hat.
    public float ShareOfFrame(float scale, Vector2 room) => Math.Min(1, Math.Min(room.X / breadth, room.Y / reach) / scale);

    public static Task<AvatarTemplate> Load(int baseId)
    {
        var baseData = DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(baseId);
        return Task.Run(() => new AvatarTemplate(baseId, baseData));
    }

    /// Hidden, and in no scene yet.
    public AvatarAnimationParams Instantiate()
    {
        var root = new SceneObject(Name) { Tag = AvatarSortgroup.AvatarTag };
        root.SetActive(false);
        var body = root.Child("Body");
        var tail = body.Paint(ghostTail).Center(ghostTail.Size.X, ghostTail.Size.Y, y: 18).Hidden().Object;
        tail.Rotation = 160;
        var room = Math.Max(Size, 1) * AvatarAnimationParams.HumanHeight;
        var actor = body.Actor(Name, ActorHeight).Bottom(room, room);
        var avatar = root.Add(new AvatarAnimationParams
        {
            Template = this,
            Actor = actor,
            GhostTail = tail,
            SortingGroup = root.Add(new Canvas { IsGroup = true }),
            Facing = root.Add(new LookAtDirections()),
            Colors = body.Add(new RenderChilderenColor()),
        });
        actor.Animated(avatar.AttackKeyFrameEvent);
        root.Add(new HeroAnimations(avatar));
        return avatar;
    }

    static SkeletalFigure? Find(string name)
    {
        try { return Cast.Has(name) ? Cast.Figure(name) : null; }
        catch (Exception e)
        {
            VududuzLogger.LogReportedErrorOnce($"Unexpected, {name} can't be drawn: {e.Message}", $"{nameof(AvatarTemplate)}.{name}");
            return null;
        }
    }
}
