/*
 * Checks the names, icons and links shown for enumeration members, items and rewards, and what
 * happens when there is nothing to show. Reports gathers the messages that the game's code emits
 * during a test: with real values it must stay empty, with invented ones it must hold the expected
 * messages. Tests that depend on content replace the static data for their own duration.
 */
using System.Reflection;
using Game.Artifacts;
using Game.Battles.Triggers;
using Game.Characters;
using Game.Characters.Statuses;
using Game.GuildBosses;
using Game.Missions;
using Game.Passes;
using Game.Rewards;
using Game.StaticData;
using Game.StaticData.Colors;
using Game.Wording;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Wording;

public class NameTests
{
    /// <summary>
    /// Gives all rarities the same colour, so the expected markup has #0AB0FF whichever rarity is
    /// asked for. The alpha value 0x80 doesn't appear there.
    /// </summary>
    static readonly ColorsLibraryObject colors = new()
    {
        Colors = Enum.GetValues<ObjectRarity>().ToDictionary(ColorsLibraryConsts.Character.ColorKeyForRarity, _ => new RgbaColor(0x0A, 0xB0, 0xFF, 0x80)),
    };

    [Fact]
    public void Every_member_of_an_enumeration_has_a_name_and_an_icon_that_exists()
    {
        using var content = DataLoader.Replace(RealContent.Tables);
        using var reports = new Reports();
        // Relies on the shape of these methods: the first parameter is an enumeration, and the
        // others are a bool or the colours. A method with another kind of parameter would make
        // Invoke throw. Passing true asks for the optional icons and links as well, so a missing
        // icon shows up in the reports.
        foreach (var method in typeof(EnumDisplayNameExtensions).GetMethods(BindingFlags.Static | BindingFlags.Public))
            foreach (var value in Enum.GetValues(method.GetParameters()[0].ParameterType))
                Assert.NotEqual("", method.Invoke(null, [value, .. method.GetParameters().Skip(1).Select(parameter => parameter.ParameterType == typeof(bool) ? true : (object)colors)]));
        Assert.Empty(reports.Messages);
    }

    [Fact]
    public void What_does_not_exist_has_no_name()
    {
        using var reports = new Reports();
        // The fallbacks differ by type: an empty text, a link without a name, the name of the
        // battle pass, or the bare number.
        Assert.Equal("", ((GuildBossDifficulty)9).Translate());
        Assert.Equal("<link=bossType_0><style=TooltipLink></style></link>", default(BossType).Translate(wrapWithLink: true));
        Assert.Equal("Battle Pass", ((PassType)9).Translate());
        Assert.Equal("99", GameConsts.AbilityDesc.TimingName((BattleTiming)99));
        // Counts the reports of the four lookups above. ArtifactType is checked separately because
        // it throws instead of falling back.
        Assert.Equal(4, reports.Messages.Count(message => message.StartsWith("Unhandled enum value")));
        Assert.Equal("artifactType", Assert.Throws<ArgumentOutOfRangeException>(() => ((ArtifactType)99).Translate()).ParamName);
    }

    [Fact]
    public void A_name_with_its_icon_leads_to_its_explanation()
    {
        Assert.Equal(" <sprite name=\"CharacterInfo-Icon-Type-Faith\"><link=class_Faith><style=TooltipLink>Faith</style></link>",
            CharacterClasses.Faith.Translate(wrapWithIconAndLink: true));
        Assert.Equal(" <sprite name=\"Icon-Hero-White\" color=#0AB0FF>Epic", ObjectRarity.Epic.Translate(colors));
        Assert.Equal(" <sprite name=\"burn-Debuff\">",
            GameConsts.InlineSprites.StatusSpriteName(new() { IconRef = "burn", statusEffectType = CharacterStatusBaseData.StatusEffectType.Debuff }));
        using var reports = new Reports();
        // Asked for twice on purpose: the single report expected below shows that a repeated
        // request for the same missing sprite isn't reported again.
        Assert.Null(GameConsts.InlineSprites.InlineFormat("No-Such-Icon"));
        Assert.Null(GameConsts.InlineSprites.InlineFormat("No-Such-Icon"));
        Assert.Equal(["Inline sprite not found: No-Such-Icon*"], reports.Messages);
    }

    [Fact]
    public void Items_and_rewards_have_names_without_gaps()
    {
        using var content = DataLoader.Replace(RealContent.Tables);
        using var reports = new Reports();
        var items = DataLoader.GetConsumbaleItems();
        var hero = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas[0].id;
        // One reward of each type, then one for each real item, so that item names are checked
        // beyond the single id that ItemOf supplies.
        var rewards = Enum.GetValues<RewardType>().Select(type => new PlayerReward(type, 2, ItemOf(type), 1))
            .Concat(items.Select(item => new PlayerReward(RewardType.item, 7, item.itemID, item.type)));
        // The dash lets an item with an empty description pass the check for empty texts below,
        // while its brackets and braces are still found. Names get no dash and must not be empty.
        var texts = rewards.Select(reward => reward.DisplayName).Concat(items.Select(item => "-" + item.LocalizedDescription)).ToList();
        Assert.DoesNotContain(texts, text => text == "" || text.AsSpan().IndexOfAny('[', '{') >= 0);
        Assert.Empty(reports.Messages);

        // Heroes and shards need the id of a hero that exists in the tables, and the chance reward
        // needs the id of its box. The other types make do with 2.
        int ItemOf(RewardType type) => type switch
        {
            RewardType.hero or RewardType.Shard => hero,
            RewardType.ChanceReward => Game.Rewards.Items.ConsumableItemSystem.ITEM_ID_ARENA_REWARD_BOX,
            _ => 2,
        };
    }
}
