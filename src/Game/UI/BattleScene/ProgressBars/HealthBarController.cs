using Ironwake.Engine;

namespace Ironwake.UI.BattleScene.ProgressBars;

/// <summary>Shows a damagable's health above it.</summary>
public class HealthBarController : SceneComponent;
