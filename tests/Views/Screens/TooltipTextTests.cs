/*
 * Checks the words in tooltips without opening any: abilities, auras, statuses, links, rewards and
 * items. The services come from the game's own container through Get, and Character and Ability
 * build what the texts are about. Link ids are given to Links, which returns a card or null, and
 * Reports collects the messages logged meanwhile, so a test can ask for silence or for one certain
 * fault.
 */
using System.Text.RegularExpressions;
using Engine;
using Game.Battles.Actions;
using Game.Battles.Actions.Statuses;
using Game.Battles.Conditions;
using Game.Battles.Targets;
using Game.Characters;
using Game.Characters.Abilities;
using Game.Characters.Statuses;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Rewards.Items;
using Game.Screens.Tooltips;
using Game.StaticData;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Screens;

public sealed partial class TooltipTextTests : GameWithContent
{
    static readonly BattleAtomicActionTargetSelectionStrategySingle one = new();

    readonly SceneObject owner = new("Owner");

    IInfoTooltipUtils Links => Get<IInfoTooltipUtils>();

    /// <summary>
    /// Walks from the cards of all characters through the links in their texts. Each link found
    /// gives a further card, whose text is searched in turn, until the queue is empty.
    /// </summary>
    [Fact]
    public void Every_ability_and_aura_is_explained_down_to_its_last_link()
    {
        var characters = Get<IGameStaticDataContainer>().CharactersBaseData.InitializedCharactersBaseDatas.Select(data => Character(data.id)).ToArray();
        Get<IMutableTooltipContextProvider>().PushCharacter(characters[0], isEnemy: false);
        Queue<InfoTooltipPayload> cards = new(characters.SelectMany(character => character.ContextData.AllCharacterAbilities
            .Select(ability => Get<IAbilitiesTooltipProvider>().GetAbilityTooltipPayload(ability, owner, shouldDisplayTooltipLevels: true))
            .Concat(character.BaseData.characterAuras.Select(aura => Get<IAurasTooltipProvider>().GetPayloadForAura(aura, character, 1, null, owner, true, true)))));
        HashSet<string> links = [];
        using var reports = new Reports();

        while (cards.TryDequeue(out var card))
        {
            var says = card.Properties;
            var text = string.Join(' ', [says.Title, says.Description, says.HeaderLeftText, says.FooterLeftText, says.FooterRightText, .. says.ListItems?.Select(item => item.Text) ?? []]);
            // Neither an unfilled placeholder such as "{[" nor an @ before a word may be left in
            // the text.
            Assert.DoesNotMatch(@"\{\[|@\w", text);
            Assert.True(says.Description != "", $"{says.Title} says nothing");
            // Add is false for a link seen before, so each id is followed once and links that lead
            // back to each other can't keep the loop going.
            foreach (var link in Link().Matches(text).Select(match => match.Groups[1].Value).Where(links.Add))
                if (Links.TryParseLinkId(link, card) is { } found) cards.Enqueue(found.ToPayload(owner, default));
        }

        Assert.Empty(reports.Messages);
        // Guards against a walk that passes because it has found hardly any links.
        Assert.InRange(links.Count, 30, int.MaxValue);
    }

    [Theory]
    [InlineData("baseStat_Attack", "Attack", null)]
    [InlineData("baseStat_1", "Defense", null)]
    [InlineData("ability_12", "12", null)]
    [InlineData("artifactSetCount_4", "4 pieces", null)]
    [InlineData("artifactType_6", "Artifact: Ring", null)]
    [InlineData("bossType_LargeSizedBosses", "Giant bosses", null)]
    [InlineData("bossType_Dragons", null, null)]
    [InlineData("status_Hiccups", "Hiccups", "cannot find description for status with id: `Hiccups`")]
    [InlineData("status", null, "Invalid link id: status")]
    [InlineData("status_a_b", null, "Invalid link id: status_a_b")]
    [InlineData("class_77", null, "Invalid link id: class_77")]
    [InlineData("trigger_Never", null, "Invalid trigger timing in link id: trigger_Never")]
    [InlineData("artifactSet_9003", null, "Can't find artifact set with id: 9003")]
    [InlineData("characterById_5-0-40-0", null, null)]
    public void A_link_gives_a_card_or_tells_its_fault(string link, string? title, string? error)
    {
        // In "characterById_5-0-40-0" the rank is the second number, 0. It must give no card, no
        // request and no message.
        Links.OnCharacterCardRequested += (_, _, _, _) => Assert.Fail("Nobody has rank 0.");
        using var reports = new Reports();

        Assert.Equal(title, Links.TryParseLinkId(link)?.TitleText);
        // Without an expected error, the empty text is contained in any message, so there must be
        // none at all. Otherwise exactly one has to contain it.
        Assert.Equal(error is null ? 0 : 1, reports.Messages.Count(message => message.Contains(error ?? "")));
    }

    [Theory]
    [InlineData(StatusLifespan.DurationBased, "2 turns", "Lasts 2 turns.")]
    [InlineData(StatusLifespan.Infinite, "", "Lasts the whole battle.")]
    [InlineData(StatusLifespan.WhileOnSourceTile, "", "Lasts while standing on Lava.")]
    [InlineData(StatusLifespan.WhileSourceAlive, "", "Lasts while <color=#EE4F50FF><b>Krix</b></color> stands.")]
    public void A_status_tells_how_long_it_lasts_and_not_another_one(StatusLifespan lifespan, string header, string footer)
    {
        var (statuses, context, friend) = (Get<IGameStaticDataContainer>().CharacterStatusesBaseData, Get<IMutableTooltipContextProvider>(), Character(2001));
        var ability = Ability(new CharacterAbilityStep
        {
            Actions =
            [
                new BattleAtomicActionApplyStatus { targetSelectionStrategy = one, status = statuses.GetStatus("Defense Down")!, lifespan = StatusLifespan.DuringCurrentAction },
                new BattleAtomicActionApplyStatus { targetSelectionStrategy = one, status = statuses.GetStatus("Attack Down")!, lifespan = lifespan, duration = 2 },
            ],
        });
        // The friend is pushed and popped again, so the enemy is the current character when the
        // link is read.
        context.PushCharacter(ability.Character, isEnemy: true);
        context.PushCharacter(friend, isEnemy: false);
        context.PopCharacter(friend);
        context.SetCurrentTileName("Lava");

        // The ability travels in the card that holds the link; that is where the lifespan and
        // duration of the status come from.
        var card = Links.TryParseLinkId("status_Attack Down", new(owner, new() { AuxiliaryData = ability }))!;

        Assert.Equal((header, footer), (card.RightHeaderTitle, card.FooterCenterText));
    }

    [Theory]
    [InlineData(2, 0, "2")]
    [InlineData(2, 1, "2-3")]
    [InlineData(0, 1, "0-1")]
    [InlineData(0, 0, "")]
    public void Hits_run_from_the_sure_ones_to_all(int guaranteedAmount, int perhaps, string hits)
    {
        // The first step is sure and the second depends on chance. With 2 and 1 the hits are
        // "2-3", with 0 and 1 "0-1". The attack marked with ignoreInTooltipCount adds nothing in
        // any row.
        var ability = Ability(
            new() { Actions = [new BattleAtomicActionAttack { targetSelectionStrategy = one, attacksCount = guaranteedAmount }, new BattleAtomicActionAttack { targetSelectionStrategy = one, ignoreInTooltipCount = true }] },
            new() { Conditions = [new BattleStepConditionChance()], Actions = [new BattleAtomicActionAttack { targetSelectionStrategy = one, attacksCount = perhaps }] });

        var text = Get<IAbilitiesTooltipProvider>().GetAbilityStats(ability).HitsText;
        // The text is a link whose id holds the number, so "hits_2-3>" is cut down to "2-3". An
        // empty text stays empty.
        Assert.Equal(hits, text.Split("hits_").Last().Split('>')[0]);
    }

    [Theory]
    [InlineData(RewardType.Shard, 3, 66, "3 x Krix shards", "You have: 7")]
    [InlineData(RewardType.Shard, 1, 66, "Krix shard", "You have: 7")]
    [InlineData(RewardType.item, 2, 1073, "2 x Wood", "You have: 123456")]
    [InlineData(RewardType.gold, 250_000, 0, "250K x GOLD", "")]
    [InlineData(RewardType.hero, 3, 66, "Krix", "")]
    [InlineData(RewardType.hero, 1, 98_765, null, null)]
    public void A_reward_tells_how_many_there_are_and_how_many_the_player_has(RewardType type, int amount, int id, string? title, string? footer)
    {
        // These are the amounts the footers expect: 7 shards of hero 66 and 123,456 of item 1073.
        // The title shortens large numbers, as in 250K, but the footer doesn't.
        Player.AddHeroShards(66, 7);
        Player.GetInventoryReference(1073, PurchaseableItemTypes.ConstructionMaterial).itemAmount = 123_456;

        var tooltipProperties = Get<RewardTooltips>().Explain(new(type, amount, id), null, showsAmount: true);

        // For an unknown hero there are no properties at all, so both values are null, not empty.
        Assert.Equal((title, footer), (tooltipProperties?.Title, tooltipProperties?.FooterCenterText));
    }

    /// For artifacts, the number is the rank.
    [Theory]
    [InlineData("Hero soul", "1-3")]
    [InlineData("Wayfarer Weapon", "")]
    public void A_chest_tells_how_many_there_may_be_only_of_what_is_counted(string name, string range)
    {
        var rows = Get<RewardTooltips>().Explain(Get<IChanceRewardDataManager>().GetForType(ChanceRewardType.GuildBoss, 11)!.AsPlayerReward, null, showsAmount: true)!.ListItems!;

        Assert.Equal(range, rows.First(row => row.Text.StartsWith(name, StringComparison.Ordinal)).RightText);
    }

    /// <summary>
    /// Runs over all consumable items in the data, so a new one without a name or with an unfilled
    /// placeholder fails here.
    /// </summary>
    [Fact]
    public void Every_item_has_a_name_and_words_without_gaps()
    {
        Assert.All(DataLoader.GetConsumbaleItems(), item =>
        {
            var tooltipProperties = Get<RewardTooltips>().Explain(new(RewardType.item, 3, item.itemID, item.type), null, showsAmount: true)!;
            Assert.StartsWith("3 x ", tooltipProperties.Title);
            Assert.DoesNotContain("{[", tooltipProperties.Title + tooltipProperties.Description);
        });
    }

    T Get<T>() where T : class => game.Host.Services.Get<T>();

    ICharacter Character(int id) => Get<ICharacterFactory>().CreateCharacterForPreview(id, rank: 1, level: 1, ascension: 0);

    /// <summary>
    /// The ability belongs to character 66, whose name the status test expects in its footer.
    /// </summary>
    CharacterAbility Ability(params CharacterAbilityStep[] steps) => new(new() { Steps = steps }, Character(66));

    /// <summary>
    /// Group 1 is the id, with or without a quote before it, up to the next quote or &gt;. A link
    /// to "status_Attack Down" gives just that, with its space.
    /// </summary>
    [GeneratedRegex("<link=\"?([^\">]+)")]
    private static partial Regex Link();
}
