using Engine.Animation;
using Game.Characters;
using Game.Kit;
using Game.Sounds;

namespace Game.Summons.Reveal;

/// The part of the summoning screen with the steps of its animation.
partial class SummonAnimationManager
{
    const string Gathering = "Gathering", Burning = "Burning";
    const float LightSeconds = .35f, BlackSeconds = .2f, ColorSeconds = .5f, RestSeconds = .4f, FlashSeconds = .5f, GoldMoment = .6f;

    /// The duration of the light in the summoning animation before the character appears, in seconds.
    static readonly Dictionary<ObjectRarity, float> suspense = new()
    {
        [ObjectRarity.Common] = .1f,
        [ObjectRarity.Uncommon] = .15f,
        [ObjectRarity.Rare] = .25f,
        [ObjectRarity.Epic] = .7f,
        [ObjectRarity.Legendary] = 1.25f,
    };

    static string StateName(ObjectRarity rarity, bool isMany) => $"{(isMany ? "Many" : "One")}{rarity}";

    void SetUpAnimator()
    {
        animator
            .State(Gathering, new Clip(.9f)
                .Track(share => circle.Darkness = share, (0, 0), (.35f, .84f))
                .Track(share => circle.Fire = share, (.15f, 0), (.6f, 1))
                .Track(size => circle.runes.Object.Scale = new(size), (.15f, .3f), (.55f, 1.08f), (.7f, 1))
                .Call(.12f, () => Play(nameof(Effects.CircleBurns))), then: Burning)
            .State(Burning, new Clip(1.4f)
                .Track(share => circle.Fire = share, (0, 1), (.7f, .72f), (1.4f, 1))
                .Track(angle => nestedEgg.Lean = angle, (.1f, 0), (.2f, 7), (.34f, -6), (.46f, 4), (.56f, 0))
                .Call(.12f, () =>
                {
                    if (IsDragon) Play(nameof(Effects.EggRocks));
                }), then: Burning);
        foreach (var (rarity, seconds) in suspense)
        {
            animator.State(StateName(rarity, isMany: false), CreateSingleClip(seconds, turnsGold: rarity == ObjectRarity.Legendary));
            animator.State(StateName(rarity, isMany: true), CreateManyClip(seconds, turnsGold: rarity == ObjectRarity.Legendary));
        }
    }

    /// The summoning animation for a single character: light, a silhouette, the coloured character and the name. With turnsGold, the light changes to gold,
    /// which announces a legendary character.
    Clip CreateSingleClip(float seconds, bool turnsGold)
    {
        var black = LightSeconds + seconds;
        var colors = black + BlackSeconds + (seconds > .5f ? .25f : .08f);
        return CreateLightClip(colors + 1.05f, black, turnsGold, flares: colors)
            .Track(time => nestedEgg.Lean = MathF.Sin(time * 34) * (3 + 9 * time / black), new Curve((0, 0), (black, black)) { IsStraight = true })
            .Call(black * .3f, () => Crack(0))
            .Call(black * .6f, () => Crack(1))
            .Call(black * .85f, () => Crack(2))
            .Call(black, Appear)
            .Track(share => summonedCharacter.Shape = share, (black, 0), (black + BlackSeconds, 1))
            .Track(share => summonedCharacter.Brightness = share, (colors, 0), (colors + ColorSeconds, 1))
            .Track(share => circle.Rays = share, (colors, 0), (colors + .12f, 1))
            .Call(colors, Greet)
            .Call(colors + .35f, () => characterInfo.Object.SetActive(true))
            .Call(colors + 1.05f, OfferNext);
    }

    /// Creates the animation for summoning several characters at once. With turnsGold, the light changes to gold, because at least one of them is legendary.
    Clip CreateManyClip(float seconds, bool turnsGold)
    {
        var burst = LightSeconds + seconds * .7f;
        return CreateLightClip(burst + FlashSeconds, burst, turnsGold, flares: burst)
            .Track(time => nestedEgg.Lean = MathF.Sin(time * 34) * (3 + 9 * time / burst), new Curve((0, 0), (burst, burst)) { IsStraight = true })
            .Call(burst, () =>
            {
                if (IsDragon) nestedEgg.Burst();
                Play(Fanfare);
                multiReveal.Begin();
            })
            .Track(share => circle.Rays = share, (burst, 0), (burst + .12f, .8f));
    }

    /// The start of the summoning animation, in which the light's colour shows the character's rarity. Legendary characters start purple and turn gold. The
    /// light has its full strength at the time `steady` and flashes at the time `flares`, both in seconds.
    Clip CreateLightClip(float length, float steady, bool turnsGold, float flares)
    {
        var clip = new Clip(length)
            .Call(0, () =>
            {
                circle.Burn(Palette.Rarity(turnsGold ? ObjectRarity.Epic : rarity));
                Play(rarity is ObjectRarity.Epic or ObjectRarity.Legendary ? nameof(Effects.GreatLightRises) : nameof(Effects.LightRises));
            })
            .Track(share => circle.Fire = share, (0, 1))
            .Track(share => circle.Light = share, (0, 0), (LightSeconds, .7f), (steady, 1), (flares + .4f, .3f))
            .Track(width => circle.column.Object.Scale = new(width, 1), (0, .15f), (LightSeconds, .7f), (steady, 1.15f), (flares + .3f, .9f));
        if (!turnsGold) return clip.Track(share => circle.Flash = share, (flares - .03f, 0), (flares, .9f), (flares + FlashSeconds, 0));
        return clip
            .Call(Math.Min(GoldMoment, steady), () =>
            {
                circle.Burn(Palette.Rarity(ObjectRarity.Legendary));
                Play(nameof(Effects.LightTurnsGold));
            })
            .Track(share => circle.Flash = share, (GoldMoment - .04f, 0), (GoldMoment, .55f),
                (GoldMoment + .3f, 0), (flares - .03f, 0), (flares, 1), (flares + FlashSeconds, 0));
    }

    string Fanfare => rarity switch
    {
        ObjectRarity.Legendary => nameof(Effects.LegendaryFanfare),
        ObjectRarity.Epic => nameof(Effects.EpicFanfare),
        _ => nameof(Effects.Reveal),
    };

    void Crack(int index)
    {
        nestedEgg.Crack(index);
        if (IsDragon && index == 0) Play(nameof(Effects.EggCracks));
    }

    void Appear()
    {
        pedestal.Object.SetActive(!IsDragon);
        if (!IsDragon) return;
        nestedEgg.Burst();
        Play(nameof(Effects.EggBursts));
    }

    void Greet()
    {
        summonedCharacter.PlayRevealAnimation();
        Play(Fanfare);
        confetti.SetActive(rarity == ObjectRarity.Legendary);
    }
}
