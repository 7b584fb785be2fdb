using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Engine;
using Ironwake.Engine.Interface;
using Ironwake.PostBattleScreen;

namespace Ironwake.Content.Layouts.Screens.Hub;

/// <summary>What lies behind the hub: the captain on a quay, with the player's rank, and their cruiser at anchor.</summary>
internal sealed class QuayScenery
{
    public QuayScenery(RectTransform scenery)
    {
        RectTransform root = scenery.AddRect("EnvironmentArt").Stretch();
        Root = root.SceneObject;
        CaptainView = Root.AddChild("CaptainView").AddComponent<RendererView>().SceneObject;
        CaptainPlace = CaptainView.AddChild("CaptainPlace");
        Ranker = root.AddRect("Ranker").SceneObject.AddComponent(new DestructionRanker { DestructionRanks = [] });
    }

    public SceneObject Root { get; }

    public SceneObject CaptainView { get; }

    public SceneObject CaptainPlace { get; }

    public DestructionRanker Ranker { get; }
}
