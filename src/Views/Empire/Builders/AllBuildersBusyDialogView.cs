/*
 * Shows a row for each structure in the builders' state that it was given, with its progress or a
 * note that it is completed. UpdatePayload only stores the state; the rows are drawn when the
 * dialog is enabled and again after each upgrade signal while it is on. Each drawing asks the
 * structures themselves whether they are still under construction, so a row can turn from busy to
 * completed while the dialog is open.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Empire.Buildings;
using Game.Empire.Dialog;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Controllers;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Empire.Builders;

/// Shown if all builders are busy. Lists their buildings, with buttons to speed them up.
public sealed class AllBuildersBusyDialogView : ConstructionDialogBase, IUIControllerView<EmpireBuildersState>
{
    public const string SceneName = "AllBuildersBusyDialogScene";

    [Inject] readonly ConstructionCommandHandler constructionCommands = null!;
    [Inject] readonly StructureInfoRowFactory rows = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    EmpireBuildersState buildersState;

    public required SceneObject builderAssignments { get; init; }

    [SceneBuilder(SceneName)]
    public static AllBuildersBusyDialogView Build(SceneObject root)
    {
        var (dialog, closeButtons) = root.BuilderDialog("Empire.AllBuildersBusy.Title", height: 500);
        dialog.Text("Empire.AllBuildersBusy.Text", TextStyles.Body(27)).Wrapped().AutoSize(20).Top(572, 76, y: 80);
        return root.Add(new AllBuildersBusyDialogView
        {
            closeButtons = closeButtons,
            builderAssignments = dialog.SunkField().Bottom(596, 298, y: 32).Column(spacing: 12).Top(596, 0, y: 14).Object,
        });
    }

    public void UpdatePayload(EmpireBuildersState payload) => buildersState = payload;

    protected override void OnEnable()
    {
        ListenWhileOn<EmpireStructureUpgradedSignal>(Refresh);
        Refresh();
    }

    void Refresh()
    {
        // The rows are rebuilt from nothing, so the old ones must be removed or they would appear
        // twice.
        builderAssignments.Clear();
        foreach (var structure in buildersState.currentlyBuildingStructures) AddRow(structure, structure.IsUnderConstruction);
    }

    void AddRow(IStructureManager structure, bool isBusy)
    {
        // Both cases name the level that the work leads to. During an upgrade from 3 to 4
        // NextLevel is 4, and once it is finished Level itself is 4, so the number doesn't jump.
        var level = isBusy ? structure.NextLevel : structure.Level;
        var row = builderAssignments.Paint(new RowBackground(isBusy ? RowState.Open : RowState.Done)).Center(572, 130);
        rows.PreviewCell(row, structure.Instance, level, size: 104).Left(x: 14, y: 3);
        // A structure that is being built for the first time still has level 0 and gets no level
        // text.
        var levelText = structure.Level > 0 ? $"{"LevelShort".Translate()} {level}" : "";
        row.Text($"{structure.FullyQualifiedNameWithSprite} - {levelText}", TextStyles.Strong(26))
            .Rich().Aligned(Align.Start).AutoSize(15).TopLeft(290, 44, x: 132, y: 16);
        if (isBusy) EmpireAnimatedSlider.Build(row, () => EmpireAnimatedSlider.Snapshot.Of(structure)).BottomLeft(284, 36, x: 132, y: 26);
        else row.Text("Empire.ConstructionPanel.Production.Completed", TextStyles.Strong(26) with { Color = Palette.Better })
            .Aligned(Align.Start).BottomLeft(284, 40, x: 132, y: 24);

        // Asks the structure again on the click instead of using `isBusy`, because the work may
        // have ended since the row was drawn. A finished structure is brought into focus, as there
        // is nothing left to speed up.
        row.ActionButton("General.Go", Palette.Green, textSize: 28).Right(128, 80, x: -14, y: 2).Clicked += () =>
        {
            if (structure.IsUnderConstruction) constructionCommands.SpeedUp(structure);
            else signals.TryFire(new FocusOnStructureInstanceSignal(structure.Instance));
        };
    }
}
