using Ironwake.Data.Models.PrefabKeys;
using Ironwake.Engine;
using Ironwake.Engine.Tests;
using Ironwake.Utils.Fetchers;
using Ironwake.Utils.Fetchers.Cache;

namespace Ironwake.Tests.Utils.Fetchers;

/// <summary>A host whose content is what the test registers.</summary>
public abstract class TemplateFixture : HostFixture
{
    protected TemplateFixture()
    {
        PrefabCache.Clear();
        PrefabFactory.ClearPool();
    }

    protected void Register<TPrefab>(IPrefabKey key) where TPrefab : SceneComponent, new() =>
        Register(key, () => [new TPrefab()]);

    protected void Register(IPrefabKey key, Func<SceneComponent[]> createComponents) =>
        Host.Assets.RegisterTemplate(PrefabFetcher.GetAddress(key), () =>
        {
            SceneObject root = new(key.PrefabName);
            foreach (SceneComponent component in createComponents())
                root.AddComponent(component);
            return root;
        });
}
