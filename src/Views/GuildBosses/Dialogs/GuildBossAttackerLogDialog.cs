/*
 * Shows who has attacked a guild boss, and builds the scene for it. UpdatePayload has to store the
 * request before OnEnable, which shows the spinner and calls Load to fetch the log. Each result
 * goes through Show, which replaces items and restarts the scroll list; the list then reads the
 * count, heights and rows back from the view. News about guild bosses calls Load again without a
 * spinner, so the present rows stay until the answer arrives.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.GuildBosses.Services;
using Game.Guilds;
using Game.Kit;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Widgets.Lists;
using Infrastructure.Cloud;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.GuildBosses.Dialogs;

/// Lists the guild members who have fought against the boss, ordered by damage.
public sealed class GuildBossAttackerLogView : ModalPopup, IUIControllerView<GuildBossDialogRequest>, ISmartScrollDataProvider
{
    [Inject] readonly IGuildBossBackendServices backend = null!;
    [Inject] readonly GuildChangeMonitor guildChanges = null!;
    GuildBossDialogRequest request = null!;
    GetAttackerLogResponseDTO.AttackerLogDTO[] items = [];

    public required SmartScroll smartScroll { get; init; }
    public required SceneObject loadingSpinner { get; init; }
    public required Label emptyStateText { get; init; }

    public int ItemCount => items.Length;
    public int PoolSizeForTemplateIndex(int templateIndex) => 20;
    public float GetHeight(int index) => GuildBossAttackerLogItemView.Height;
    /// <summary>
    /// Rows are pooled and filled again for other attackers, so Init has to set everything that
    /// depends on the attacker.
    /// </summary>
    public void FillItem(int index, SceneObject item, int templateIndex) => item.Get<GuildBossAttackerLogItemView>()!.Init(items[index], request);
    public void UpdatePayload(GuildBossDialogRequest payload) => request = payload;

    protected override void OnEnable()
    {
        ListenWhileOn(() => guildChanges.GuildChanged += OnGuildChanged, () => guildChanges.GuildChanged -= OnGuildChanged);
        // Removes the rows of an earlier request, which would otherwise stand under the new boss
        // until the answer arrives.
        Show([], text: "", isLoading: true);
        Load();
    }

    void OnGuildChanged(GuildNewsTopic topic)
    {
        // Other guild news does not affect this log.
        if (topic == GuildNewsTopic.Bosses) Load();
    }

    void Load() => _ = Run(async token =>
    {
        var answer = await backend.GetAttackerLog(request.category, request.cycleId, request.bossType, request.difficulty, token);
        // A late answer must not touch the view once its token is cancelled.
        if (token.IsCancellationRequested) return;
        // A missing attacker list counts as an empty one. If the request fails, the error text
        // appears just when nothing is listed, so a failed reload leaves the earlier rows in
        // place.
        if (answer.IsOk)
            Show([.. (answer.Value.attackers ?? []).OrderByDescending(attacker => attacker.totalDamage)], "Guilds.NoAttacks".Translate(), isLoading: false);
        else if (items.Length == 0) Show([], "General.SomethingWentWrong".Translate(), isLoading: false);
    });

    void Show(GetAttackerLogResponseDTO.AttackerLogDTO[] attackers, string text, bool isLoading)
    {
        // Has to be set first, since the text below and the scroll list both read items.
        items = attackers;
        loadingSpinner.SetActive(isLoading);
        // The text is for a finished, empty list; it stays blank beside the spinner or rows.
        emptyStateText.Text = isLoading || items.Length > 0 ? "" : text;
        smartScroll.Init(this);
    }
}

public static class GuildBossAttackerLogScene
{
    public const string Name = "GuildBossAttackerLogDialogScene";

    [SceneBuilder(Name)]
    public static GuildBossAttackerLogView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("Guilds.AttackerLog", width: 672, height: 980);
        var field = dialog.SunkField().Fill(sides: 24, ends: 39).Move(y: -15);
        // There is a single row template, which is why FillItem can ignore its templateIndex.
        var list = field.SmartScroll(spacing: 12, new TemplateInstantiator<Component>(GuildBossAttackerLogItemView.Build)).Fill(sides: 0, ends: 4);
        (list.TopPadding, list.bottomPadding, list.MostNewRows) = (12, 12, 1);          // the rows are expensive to create, since each contains six heroes
        return root.Add(new GuildBossAttackerLogView
        {
            background = backdrop.Touchable(),
            smartScroll = list,
            loadingSpinner = field.Spinner(90).Object,
            emptyStateText = field.Text("", TextStyles.Quiet(27)).Wrapped().Center(500, 120),
            closeButton = dialog.CloseButton(),
        });
    }
}
