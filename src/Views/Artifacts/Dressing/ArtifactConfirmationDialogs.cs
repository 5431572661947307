using Engine;
using Engine.Building;
using Game.Characters;
using Game.GetMore;
using Game.Kit;
using Game.Notifications;
using Game.Players;
using Game.Screens.Dialogs;
using Game.Screens.Routing;
using Game.StaticData;
using Game.Tutorials;
using Game.Widgets.Artifacts;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using static Game.Screens.Dialogs.CharacterAlertDialog;
using static Game.Wording.GameConsts.Artifacts;

namespace Game.Artifacts.Dressing;

/// Asks for confirmation before artifacts are removed, transferred, sold or bought back, and explains why something is impossible.
public sealed class ArtifactConfirmationDialogs(
    ArtifactOperations operations, IArtifactAutoEquipManager autoEquip, IPlayerArtifactsManager artifacts, IArtifactDataProvider sets,
    ILocalPlayerProvider players, MapScreensManager router, ITutorialService tutorials, IProjectContextSignalBus signals)
{
    const string Cancel = "Cancel";
    const float PieceSize = 110;

    /// Asks before removing an artifact from its hero, and calls `onDone` when it is removed. The player can also sell it directly; `sold` then receives the
    /// gold instead.
    public void AskToTakeOff(ArtifactInstanceData artifact, Action<int> sold, Action onDone)
    {
        var dialog = Ask(RemoveDialog.TITLE(IsArtifact(artifact)), RemoveDialog.MESSAGE_TEXT(IsArtifact(artifact)), "HeroCard.Artifacts.Remove".Translate(),
            "HeroCard.Artifacts.Sell".Translate(), DialogSentiment.Neutral, artifact);
        OfferToSell(dialog, [artifact], sold);
        dialog.onAccept += () => TakeOff(artifact, onDone, retry: () => AskToTakeOff(artifact, sold, onDone));
    }

    public void AskToTakeOffForSale(ArtifactInstanceData artifact, Action onDone)
        => Ask(RemoveDialog.TITLE(IsArtifact(artifact)), RemoveForSellDialog.MESSAGE_TEXT(IsArtifact(artifact)),
            "HeroCard.Artifacts.Remove".Translate(), Cancel,
            DialogSentiment.Positive, artifact).onAccept += () => TakeOff(artifact, onDone, retry: () => AskToTakeOffForSale(artifact, onDone));

    /// Equips the artifact, then calls `onDone`. Only asks the player first if that replaces another artifact or takes it from another hero. Doesn't ask during
    /// tutorials.
    public void AskToEquip(ICharacter hero, ArtifactInstanceData artifact, Action onDone)
    {
        if (operations.ObstacleToEquip(hero, artifact) is not ArtifactOperationError.None and var obstacle)
        {
            Refuse(obstacle, hero, artifact);
            return;
        }
        var (equipped, wearer) = (artifacts.GetEquippedArtifact(hero, artifact.artifactType), WearerOf(artifact));
        if (equipped is null && wearer is null || tutorials.IsTutorialPlaying) Equip();
        else if (equipped is null)
            Ask(RemoveDialog.TITLE(IsArtifact(artifact)),
                RemoveForEquipDialog.FREE_TEXT(wearer!, hero, IsArtifact(artifact)), "General.Continue".Translate(), Cancel,
                DialogSentiment.Positive, artifact).onAccept += Equip;
        else
            Ask(ReplaceDialog.TITLE(IsArtifact(artifact)),
                wearer is null ? ReplaceDialog.GetFreeText(equipped.artifactType) : ReplaceDialog.GetFreeTextWhenEquipped(equipped.artifactType, wearer, hero),
                "HeroCard.Artifacts.Replace".Translate(), Cancel, DialogSentiment.Positive, equipped, artifact).onAccept += Equip;

        void Equip()
        {
            var error = operations.Equip(hero, artifact);
            if (error == ArtifactOperationError.InventoryFull && !tutorials.IsTutorialPlaying) AskToEquip(hero, artifact, onDone);
            Refuse(error);
            if (error == ArtifactOperationError.None) onDone();
        }
    }

    public void AskToSell(IReadOnlyList<ArtifactInstanceData> pieces, Action<int> sold)
    {
        var (isArtifact, count) = (IsArtifact(pieces[0]), pieces.Count);
        var dialog = LoadDialog(isArtifact ? SellConfirm.GetArtifactMainText(count) : SellConfirm.GetAccessoryMainText(count),
            isArtifact ? SellConfirm.GetArtifactTitle(count) : SellConfirm.GetAccessoryTitle(count),
            "HeroCard.Artifacts.Sell".Translate(), Cancel, DialogSentiment.Negative,
            content: Pieces(pieces));
        dialog.AcceptButton.Irreversible().ShowAmount("gold", ArtifactUtils.ArtifactsSellValue(pieces).ToGameString());
        dialog.onAccept += () => sold(operations.Sell([.. pieces]));
    }

    /// Tells the player that he must keep at least one unequipped artifact of this type, which is either regular artifacts or accessories. False if he hasn't
    /// selected all of them for sale; nothing is shown then.
    public bool RefuseToEmptyBag(IReadOnlyCollection<ArtifactInstanceData> pieces, ArtifactSetType setType)
    {
        if (!operations.IsSellingAllUnequipped(pieces, setType)) return false;
        var isArtifact = setType == ArtifactSetType.Artifacts;
        LoadOkDialog((isArtifact ? "HeroCard.Artifacts.SellAllBlockedText" : "HeroCard.Accessories.SellAllBlockedText").Translate(),
            (isArtifact ? "HeroCard.Artifacts.SellArtifacts" : "HeroCard.Accessories.SellAccessories").Translate());
        return true;
    }

    public void AskToBuyBack(IReadOnlyList<ArtifactInstanceData> pieces, Action onDone)
    {
        if (pieces.Count == 0) return;
        if (operations.ObstacleToBuyBack(pieces) is not ArtifactOperationError.None and var obstacle)
        {
            Refuse(obstacle);
            return;
        }
        var dialog = LoadDialog(BuyBack.GetMainText(pieces.Count), BuyBack.Title, "HeroCard.Buy".Translate(), Cancel, DialogSentiment.Positive,
            content: Pieces(pieces), okStringRight: operations.BuyBackTotalCost(pieces).ToGameString(), acceptButtonIconSprite: "gold");
        dialog.onAccept += () =>
        {
            Refuse(operations.BuyBack([.. pieces]));
            onDone();
        };
    }

    /// Equips the best artifacts, then calls `onDone`. Only asks the player first if the hero already wears any.
    public void AskToAutoEquip(ICharacter hero, Action onDone)
    {
        var outfit = autoEquip.Propose(hero);
        if (outfit.PutOn == 0) signals.TryFire(new PresentSimpleNotificationSignal("HeroCard.Artifacts.NothingBetter".Translate(), null, "chest"));
        else if (hero.EquippedArtifacts.Count == 0) Equip();
        else
            LoadDialog(DescribeChanges(outfit), "HeroCard.Artifacts.AutoEquip".Translate(),
                "HeroCard.Artifacts.AutoEquip".Translate(), Cancel, DialogSentiment.Positive).onAccept += Equip;

        void Equip()
        {
            operations.AutoEquip(hero);
            onDone();
        }
    }

    /// Describes how the hero's stats would change with the proposed artifacts, since attack or health can decrease even if the power increases.
    static string DescribeChanges(OutfitProposal outfit)
    {
        var (now, then) = (outfit.Now, outfit.Then);
        var text = "HeroCard.ArtifactsAutoEquipConfirmText".Translate(("now", now.Power.ToGameString()), ("then", then.Power.ToGameString()))
            + $"\n{Change("HeroCard.Stat.Attack", now.Attack, then.Attack)}, {Change("HeroCard.Stat.Hp", now.Health, then.Health)}";
        return outfit.UpgradedTakenOff == 0 ? text : $"{text}\n{"HeroCard.ArtifactsAutoEquipUpgraded".Translate(("count", outfit.UpgradedTakenOff))}";

        static string Change(string name, int from, int to) => $"{name.Translate()} {from.ToGameString()} → {to.ToGameString()}";
    }

    public void AskToTakeOffAll(ICharacter hero, Action onDone)
    {
        if (hero.EquippedArtifacts.Count == 0) return;
        LoadDialog("HeroCard.Artifacts.UnequipAllConfirmText".Translate(),
            "HeroCard.Artifacts.UnequipAll".Translate(), "HeroCard.Artifacts.UnequipAll".Translate(), Cancel,
            DialogSentiment.Negative).onAccept += () =>
            {
                operations.UnequipAll(hero);
                onDone();
            };
    }

    /// Asks for confirmation before a hero who wears artifacts is sacrificed. The player can sell them, or move them to the inventory even if that is full.
    /// `onConfirm` is only called if they are moved, `then` in both cases.
    public void AskToClear(ICharacter hero, Action onConfirm, Action then)
    {
        List<ArtifactInstanceData> equippedArtifacts = [];
        artifacts.PopulateEquippedArtifacts(hero, equippedArtifacts);
        var dialog = LoadDialog("Altars.WearsArtifacts".Translate(("character", hero.DisplayName)), GameConsts.GeneralStrings.AttentionCapitalized,
            "HeroCard.Artifacts.Remove".Translate(), "HeroCard.Artifacts.Sell".Translate(), content: Pieces(equippedArtifacts));
        OfferToSell(dialog, equippedArtifacts, _ => then());
        dialog.onAccept += onConfirm + then;
    }

    public void Refuse(ArtifactOperationError error, ICharacter? hero = null, ArtifactInstanceData? artifact = null)
    {
        switch (error)
        {
            case ArtifactOperationError.InventoryFull:
                LoadArtifactInventoryFull();
                break;
            case ArtifactOperationError.InsufficientGold:
                router.Open(new GenericGetMoreRequestedSignal(GetMoreType.Gold, isInsufficientFunds: true));
                break;
            case ArtifactOperationError.SlotLocked when artifact is not null:
                var (type, slot) = (artifact.artifactType, DataLoader.GameEconomyData.artifactsData.slotLockLevels[artifact.artifactType]);
                LoadErrorDialog(slot.Type == ArtifactSlotLockData.LockType.Rank
                    ? EquipDialog.GetRankLockText(type, slot.Level) : EquipDialog.GetAscensionLockText(type, slot.Level),
                    EquipDialog.GetLockTitle(type));
                break;
            case ArtifactOperationError.WrongFaction when artifact is not null && sets.GetSetData(artifact.artifactSetId)?.Faction is { } faction:
                LoadErrorDialog(EquipDialog.GetFactionMismatchText(faction, artifact.artifactType), EquipDialog.GetFactionMismatchTitle(artifact.artifactType));
                break;
        }
    }

    static bool IsArtifact(ArtifactInstanceData artifact) => artifact.artifactType.IsOfSetType(ArtifactSetType.Artifacts);

    ICharacter? WearerOf(ArtifactInstanceData artifact) => artifact.IsEquipped ? players.LocalPlayer?.GetCharacterBySerialId(artifact.characterSerialId) : null;

    /// Takes the artifact off its hero. If the inventory is full, calls `retry` to show the dialog again, since the player can still sell the artifact
    /// instead.
    void TakeOff(ArtifactInstanceData artifact, Action onDone, Action retry)
    {
        var error = operations.Unequip(artifact);
        if (error == ArtifactOperationError.InventoryFull) retry();
        Refuse(error);
        if (error == ArtifactOperationError.None) onDone();
    }

    void OfferToSell(CharacterAlertDialog dialog, IReadOnlyList<ArtifactInstanceData> pieces, Action<int> sold)
    {
        dialog.onCancel += () => { };                             // closing the dialog must not sell anything
        dialog.RejectButton.Color = Palette.Red;
        dialog.RejectButton.Irreversible().ShowAmount("gold", ArtifactUtils.ArtifactsSellValue(pieces).ToGameString());
        dialog.onReject += () =>
        {
            if (pieces.Any(piece => piece.level > 0 || piece.HasAnyGlyphEnchant)) AskToSell(pieces, sold);
            else sold(operations.Sell(pieces));
        };
    }

    CharacterAlertDialog Ask(string title, string text, string yes, string no, DialogSentiment sentiment, params ArtifactInstanceData[] pieces)
    {
        var dialog = LoadDialog(text, title, yes, no, sentiment, content: Pieces(pieces));
        dialog.CloseOn<ArtifactRemovedSignal>();
        return dialog;
    }

    /// Shows the artifacts that a confirmation dialog is about. If there are too many, the last place shows the number of the others.
    SceneObject Pieces(IReadOnlyList<ArtifactInstanceData> pieces)
    {
        const int places = 4;
        var shown = pieces.Count > places ? places - 1 : pieces.Count;
        var row = new SceneObject("Pieces").Center(500, PieceSize);
        var shelf = row.Row(spacing: 14).Fill();
        foreach (var piece in pieces.Take(shown))
            ArtifactDisplayView.Build(shelf, PieceSize).DisplayArtifact(piece, sets.GetSetData(piece.artifactSetId), WearerOf(piece));
        if (pieces.Count > shown) shelf.Text($"+{pieces.Count - shown}", TextStyles.Strong(30));
        return row;
    }
}
