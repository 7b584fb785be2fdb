using System.Numerics;
using Ironwake.Engine;
using Ironwake.Engine.Drawing;
using Ironwake.Utils.BattleScene.Pools;

namespace Ironwake.Effects.Explosions;

/// <summary>How a hull goes down, and what is left of it.</summary>
public class CruiserDeathExplosion : ExplosionController
{
    /// <summary>The looks of the wreck under each body kit that has one.</summary>
    public IReadOnlyList<BodykitWreck> Wrecks { get; init; } = [];

    /// <summary>The pieces of the wreck.</summary>
    public IReadOnlyList<SpriteRenderer> WreckRenderers { get; init; } = [];

    public override IPoolable<Vector3> Initialise() =>
        new CruiserDeathWreckExplosion(this, GetParticleSystems(), GetSynchronizedSystems());

    /// <summary>Dresses the wreck in a body kit. Without one, or without a look for it, it stays as it is.</summary>
    public void ApplyBodykitWreck(int bodykitId)
    {
        foreach (BodykitWreck wreck in Wrecks)
        {
            if (wreck.BodykitId != bodykitId)
                continue;
            for (int i = 0; i < WreckRenderers.Count; i++)
                WreckRenderers[i].Sprite = wreck.Sprites[i];
        }
    }

    /// <summary>Makes the wreck, which is shown already, of these parts as they stand now.</summary>
    public void CopyPose(IEnumerable<SpriteRenderer> parts)
    {
        SpriteRenderer whole = WreckRenderers[0];
        whole.IsEnabled = false;
        foreach (SpriteRenderer part in parts)
        {
            SceneObject piece = whole.SceneObject.AddChild("Piece");
            piece.Transform.Position = part.Transform.Position;
            piece.Transform.Rotation = part.Transform.Rotation;
            piece.Transform.LocalScale = new Vector3(part.Transform.Scale, 1);
            piece.AddComponent(new SpriteRenderer { Sprite = part.Sprite, Tint = whole.Tint, SortingLayer = whole.SortingLayer });
        }
    }
}
