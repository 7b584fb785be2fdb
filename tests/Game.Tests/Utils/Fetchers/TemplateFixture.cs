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
        Host.Assets.RegisterTemplate(PrefabFetcher.GetAddress(key), () =>
        {
            SceneObject root = new(key.PrefabName);
            root.AddComponent<TPrefab>();
            return root;
        });
}
