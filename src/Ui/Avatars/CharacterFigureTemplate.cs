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

/// The data shared by all avatars of a character, derived from its drawing.
public sealed class CharacterFigureTemplate
{
    const float DrawnHeight = 100, Giant = 1.5f, MinBoss = 1.3f, MinOnTwoTiles = 1.9f;
    const float Tall = 1.2f, Widest = 400, HumanWidth = 60;
    static readonly RgbColor plainGlow = 0xFFB53E;
    static readonly EffectPicture ghostTail = new("soul", null);

    readonly float width, reach;

    /// Loads the data for the avatars of a character. Reads files, so it must not be called on the main thread.
    public CharacterFigureTemplate(int baseId, CharacterBaseData baseData)
    {
        (BaseId, BaseData) = (baseId, baseData);
        var skeletalFigure = Find(baseData.CharClass);
        Name = skeletalFigure is null ? $"{baseData.CharClass}?" : baseData.CharClass;
        Body = Body.Of(Name);
        var drawn = (skeletalFigure?.Height ?? DrawnHeight) / DrawnHeight;
        Size = Math.Max(drawn, baseData.TileWidth > 1 ? MinOnTwoTiles : baseData.type == CharacterTypes.CharacterTypeBoss ? MinBoss : 0);
        ActorHeight = AvatarAnimationParams.HumanHeight * Size / drawn;
        width = (skeletalFigure?.ShadowBounds.Width ?? HumanWidth) / DrawnHeight * ActorHeight;
        reach = (skeletalFigure?.Reach() ?? DrawnHeight) / DrawnHeight * ActorHeight;
        Glow = Cast.GlowOf(Name) ?? plainGlow;
        HasHead = skeletalFigure?.Bones.Any(bone => bone.Name == "head") == true;
        HasGhostTail = Cast.Heroes.ContainsKey(Name);
        DiedSound = baseData.IsDragon || Size > Giant ? Effects.Roar
            : Cast.Heroes.GetValueOrDefault(Name)?.Race == "skeleton" ? Effects.Bones : Effects.Fall;
    }

    public int BaseId { get; }
    public CharacterBaseData BaseData { get; }

    /// The name of the character's figure. It ends with a question mark if there is no drawing for him.
    public string Name { get; }
    public Body Body { get; }

    /// The height of the avatar in relation to a human.
    public float Size { get; }

    /// The height of a human at the scale of this avatar's drawing.
    public float ActorHeight { get; }

    /// The colour of the character's magic effects.
    public RgbColor Glow { get; }
    public Sound DiedSound { get; }
    public bool HasHead { get; }
    public bool HasGhostTail { get; }

    /// The factor by which an avatar must be scaled down where a character is presented alone, for example in his details. Below 1 for very large or wide
    /// ones. `scale` is the avatar's usual scale there, giantHeight the maximum height of large ones.
    public float ShareOfStage(float scale, float giantHeight) => Math.Min(Size > Tall ? giantHeight / Size : 1, Widest / (width * scale));

    /// The factor by which the avatar must be scaled down to fit into a frame that would cut off protruding parts.
    public float ShareOfFrame(float scale, Vector2 room) => Math.Min(1, Math.Min(room.X / width, room.Y / reach) / scale);

    public static Task<CharacterFigureTemplate> Load(int baseId)
    {
        var baseData = DataLoader.gamesStaticData.CharactersBaseData.GetCharacterBaseById(baseId);
        return Task.Run(() => new CharacterFigureTemplate(baseId, baseData));
    }

    /// Creates an avatar that is hidden and not part of a scene yet.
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
            VududuzLogger.LogReportedErrorOnce($"Unexpected, {name} can't be drawn: {e.Message}", $"{nameof(CharacterFigureTemplate)}.{name}");
            return null;
        }
    }
}
