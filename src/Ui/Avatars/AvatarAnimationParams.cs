using System.Numerics;
using Engine;
using Engine.Animation;
using Engine.Audio;
using Engine.Drawing;
using Game.Art;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Widgets.Colors;

namespace Game.Avatars;

/// The body of a character, wherever it is shown. It stands with its feet on the origin of its object.
public sealed class AvatarAnimationParams : Component
{
    /// In units of the stage, at a scale of 1.
    public const float HumanHeight = 115;

    /// The moment in which an attack strikes, or a blow is taken.
    public event Action? OnAttackKeyFrame;

    public required AvatarTemplate Template { get; init; }
    public required Actor Actor { get; init; }
    public required Canvas SortingGroup { get; init; }
    public required RenderChilderenColor Colors { get; init; }
    public required LookAtDirections Facing { get; init; }

    /// What a ghost has in place of legs.
    public required SceneObject GhostTail { get; init; }

    public Animator Animator => field ??= Actor.Object.Get<Animator>()!;
    public HeroAnimations Animations => field ??= Object.Get<HeroAnimations>()!;
    public ICharacter? Character { get; private set; }
    public CharacterBaseData BaseData => Template.BaseData;
    public int CharacterId => Template.BaseId;

    public float Height => Template.Size * HumanHeight;
    public Vector2 VisualCenter => this.ToWorld(new(0, Height / 2));
    public Sound HeroDiedSound => Template.DiedSound;

    public void AttackKeyFrameEvent() => OnAttackKeyFrame?.Invoke();

    public void InitAfterSpawn(ICharacter? character)
    {
        Character = character;
        ActivateGhostTrail(false);
    }

    /// Back on its feet, and somewhere in the middle of a breath: a crowd should not breathe as one.
    public void ResetSpine()
    {
        Animator.Restart();
        Animator.Speed = 1;
        Animator.Play(Animator.Current!, Random.Shared.NextSingle() * Template.Body.Idle.Length);
    }

    public void ShowHeadOnly()
    {
        if (Template.HasHead) Actor.HidesBone = static bone => bone is not ("head" or "jaw");
    }

    public bool ShouldShowGhostTrail(bool isDead) => Template.HasGhostTail && GhostTail.ActiveSelf != isDead;

    public void ActivateGhostTrail(bool isDead)
    {
        GhostTail.SetActive(isDead);
        Actor.HidesBone = isDead ? static bone => bone.StartsWith("leg", StringComparison.Ordinal) : null;
    }

    /// It may have been handed back to its pool in the moment in which its scene went.
    protected override void OnDestroy() => Object.Detach();
}
