using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Data.Static;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.UI;
using Ironwake.UI.Sound;

namespace Ironwake.Scenes.BattleScene.Sandbox;

/// <summary>Lets the designer choose a buildable for each side, spawn both and clear them away.</summary>
public sealed class DesignerSandboxPanel : SceneComponent
{
    private BattleSceneGod _god = null!;
    private int _suggestGeneration;

    public required Dropdown Friendly { get; init; }

    public required Dropdown Enemy { get; init; }

    public required CanvasGroupButton SpawnButton { get; init; }

    public required CanvasGroupButton ClearButton { get; init; }

    public required Label Status { get; init; }

    public void Initialise(BattleSceneGod god)
    {
        _god = god;
        SceneObject.IsActive = true;
        SpawnButton.Initialise(InterfaceSounds.Of(this), () => OnSpawnClicked().Forget("Spawning in the sandbox"));
        ClearButton.Initialise(InterfaceSounds.Of(this), OnClearClicked);
        Status.Text = DesignerSandbox.Say("Pick");

        Fill(Friendly, DesignerSandbox.PreferredFriendlyIndex);
        Fill(Enemy, Math.Max(0, DesignerSandbox.PreferredEnemyIndex));
        Friendly.Changed += index => OnFriendlyChanged(index).Forget("Suggesting an enemy");
        Enemy.Changed += _ => RememberChoice();
        if (Friendly.Index == DesignerSandbox.NoChoice)
            Friendly.Index = DesignerSandbox.IndexOf(StaticPrefabKeys.Buildings.AirTurret);
    }

    private static void Fill(Dropdown field, int index)
    {
        field.SetOptions(DesignerSandbox.Catalog.Select(entry => new DropdownOption(entry.Label)));
        field.SetSilently(index);
    }

    private static IPrefabKey KeyAt(int index) => DesignerSandbox.Catalog[index].Key;

    private async Task OnFriendlyChanged(int index)
    {
        int generation = ++_suggestGeneration;
        IPrefabKey suggestion = await DesignerSandbox.SuggestEnemy(KeyAt(index));
        if (generation != _suggestGeneration || !this.Exists())
            return;

        Enemy.SetSilently(DesignerSandbox.IndexOf(suggestion));
        RememberChoice();
    }

    private async Task OnSpawnClicked()
    {
        SpawnButton.Enabled = false;
        Status.Text = DesignerSandbox.Say("Spawning");
        RememberChoice();
        string outcome = await DesignerSandbox.Spawn(_god.PlayerCruiser, _god.AICruiser, KeyAt(Friendly.Index), KeyAt(Enemy.Index));
        if (!this.Exists())
            return;

        Status.Text = outcome;
        SpawnButton.Enabled = true;
    }

    private void OnClearClicked()
    {
        DesignerSandbox.ClearSpawned();
        Status.Text = DesignerSandbox.Say("Cleared");
    }

    private void RememberChoice() => DesignerSandbox.RememberChoice(Friendly.Index, Enemy.Index);
}
