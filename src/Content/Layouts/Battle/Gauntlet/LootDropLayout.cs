using System.Numerics;
using Ironwake.Content.Layouts.Backdrops;
using Ironwake.Content.Layouts.Toolkit;
using Ironwake.Content.Recipes;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Interface;
using Ironwake.Gauntlet;
using Ironwake.UI.BattleScene.Gauntlet;
using Ironwake.UI.BattleScene.MainMenu;

namespace Ironwake.Content.Layouts.Battle.Gauntlet;

/// <summary>The loot drop: the battle's own sky, and before it a drone with crates on its cables.</summary>
internal static class LootDropLayout
{
    /// <summary>Over the battle's display, under its menu.</summary>
    private const int SortingOrder = ModalMenuController.MenuCanvasSortingOrder / 2;

    /// <summary>From the middle of the screen down to where things come out of the sea.</summary>
    private const float WaterDepth = 370;

    private const float DiscSize = 132;
    private const float CableWidth = 5;
    private const float RotorTimeInS = 0.14f;
    private const float FlashTimeInS = 0.5f;

    private static readonly Vector2 Unbounded = new(6000, 3000);
    private static readonly Vector2 DroneSize = new(1080, 250);
    private static readonly Vector2 RotorSize = new(300, 16);
    private static readonly Vector2 CrateSize = new(280, 232);
    private static readonly Vector2 LidSize = new(300, 56);
    private static readonly Vector2 SpraySize = new(420, 210);
    private static readonly Vector2 WakeSize = new(520, 44);
    private static readonly Vector2 RaysSize = new(1500);
    private static readonly Vector2[] RotorPlaces = [new(-440, 108), new(-220, 120), new(220, 120), new(440, 108)];

    private static readonly ControlLook CrateLook = new()
    {
        Normal = new(Theme.Red, Theme.Silhouette),
        Disabled = new(Theme.Red, Theme.Silhouette),
        Hovered = new(Theme.White, Theme.Red),
        Pressed = new(Theme.White, Theme.Red),
        Selected = new(Theme.White, Theme.Red),
    };

    public static GauntletLootFlow AddTo(Scene scene)
    {
        Canvas canvas = scene.AddCanvas("GauntletLoot", SortingOrder);
        return canvas.SceneObject.AddComponent(new GauntletLootFlow
        {
            DropView = AddDropView(canvas),
            PickupCue = AddPickupCue(canvas),
            SpawnCrate = (place, count, cruiser, tryCollect) => GauntletSeaLayout.AddCrate(scene, place, count, cruiser, tryCollect),
        });
    }

    private static GauntletLootDropView AddDropView(Canvas canvas)
    {
        RectTransform root = canvas.AddRect("GauntletLootDrop").Stretch().Hidden().Arriving(from: Vector2.Zero);
        ScreenFrame frame = new(root, "Frame");
        Place place = frame.AddPlace(Skies.Cold, new PlaceView { Light = (0, 600, 420) });
        frame.HeaderLeft.AddIcon("Trophy", Theme.StatRowHeight);
        frame.AddTitle(GauntletBattleLayout.Text("Loot"));
        Image rays = AddWaterLine(frame, "Light").AddImage("Rays", Pictures.Find("Gauntlet/Rays")).Sized(RaysSize.X, RaysSize.Y);

        // Its lower edge is the water: what lies below is cut off.
        RectTransform air = AddWaterLine(frame, "Air").Sized(Unbounded.X, Unbounded.Y);
        air.Pivot = Anchor.Bottom;
        air.SceneObject.AddComponent<ClipArea>();
        RectTransform stage = air.AddRect("Stage").Pin(Anchor.Bottom, Vector2.Zero, Vector2.Zero);

        RectTransform drone = AddDrone(stage);
        LootDropMotion.Load[] loads = [.. Enumerable.Range(1, GauntletLootBoxSystem.CrateCount).Select(number => AddLoad(stage, number))];
        (GauntletLootBox prop, Image propLid, _) = AddCrate(stage, "PropLootbox");

        RectTransform sea = AddWaterLine(frame, "Watersplashes");
        LootDropMotion motion = new()
        {
            Drone = drone,
            Loads = loads,
            Prop = prop.SceneObject.RectTransform!,
            PropLid = propLid.RectTransform,
            Rays = rays,
            Splashes = [.. loads.Select(_ => AddSplash(sea))],
        };

        GauntletLootDropView view = root.SceneObject.AddComponent(new GauntletLootDropView
        {
            Animator = root.SceneObject.AddComponent(new Animator { IsUnscaled = true }),
            Scenery = place,
            Boxes = [.. loads.Select(load => load.Crate.SceneObject.GetRequiredComponent<GauntletLootBox>())],
            BoxButtons = [.. loads.Select(load => load.Crate.SceneObject.GetRequiredComponent<Button>())],
            PropBox = prop,
            DroneBody = drone,
            WaterDrip = air.AddRect("LootDroneDrips").Stretch().SceneObject
                .AddComponent(new LootDroneWaterDrip(new LootDroneWaterDripSettings { Sprite = Pictures.Find("Gauntlet/Drop") })),
            CollectionSound = GauntletBattleLayout.Sound("lift"),
            SelectionSound = GauntletBattleLayout.Sound("release"),
            UnboxingSound = GauntletBattleLayout.Sound("unbox"),
        });
        motion.AddClipsTo(view);
        return view;
    }

    private static RectTransform AddWaterLine(ScreenFrame frame, string id) =>
        frame.Scenery.AddRect(id).Pin(Anchor.Centre, new Vector2(0, -WaterDepth), Vector2.Zero);

    private static RectTransform AddDrone(RectTransform stage)
    {
        Image body = stage.AddImage("LootDrone", Pictures.Find("Gauntlet/Drone")).Sized(DroneSize.X, DroneSize.Y);
        foreach ((int index, Vector2 hub) in RotorPlaces.Index())
        {
            body.AddBox("Blur", Theme.Silhouette.WithAlpha(0.25f)).Pin(Anchor.Centre, hub, RotorSize);
            Image rotor = body.AddImage("Rotor", Pictures.Find("Gauntlet/Rotor")).Tinted(Theme.Silhouette).Pin(Anchor.Centre, hub, RotorSize);
            rotor.SceneObject.AddComponent(
                GauntletSeaLayout.Loop(RotorTimeInS, turn => rotor.Transform.LocalScale = new Vector3(MathF.Abs(MathF.Cos(turn / 2 + index)), 1, 1)));
        }

        return body.RectTransform;
    }

    /// <summary>A cable that swings about its upper end, and the crate at its lower.</summary>
    private static LootDropMotion.Load AddLoad(RectTransform stage, int number)
    {
        RectTransform cable = stage.AddBox("Cable", Theme.Silhouette).Sized(CableWidth, LootDropMotion.CableLength).RectTransform;
        cable.Pivot = Anchor.Top;
        (GauntletLootBox box, Image lid, Image disc) = AddCrate(stage, $"Lootbox{number}");
        box.SceneObject.GetRequiredComponent<Image>().TakesHits = lid.TakesHits = true;
        box.SceneObject.AddComponent(new Button { Background = disc, Look = CrateLook }).AddFace(box.Icon);
        return new LootDropMotion.Load(cable, box.SceneObject.RectTransform!);
    }

    private static (GauntletLootBox Box, Image Lid, Image Disc) AddCrate(RectTransform stage, string id)
    {
        Image crate = stage.AddImage(id, Pictures.Find("Gauntlet/Crate")).Sized(CrateSize.X, CrateSize.Y);
        crate.RectTransform.Pivot = Anchor.Top;
        Image lid = crate.AddImage("Lid", Pictures.Find("Gauntlet/CrateLid")).Pin(Anchor.Top, Vector2.Zero, LidSize);
        lid.RectTransform.Pivot = Anchor.Bottom;
        Image disc = crate.AddCircle("Disc", DiscSize, Theme.Red).Pin(Anchor.Top, new Vector2(0, -Theme.CardPadding));
        GauntletLootBox box = crate.SceneObject.AddComponent(new GauntletLootBox
        {
            Icon = disc.AddImage("LootboxIcon").Tinted(Theme.Silhouette).Stretch(Theme.CardPadding),
            Caption = crate.AddText("Clue", Theme.Heading.Centred() with { Wraps = false }).Pin(Anchor.Bottom, new Vector2(0, Theme.ZoneGap)),
        });
        return (box, lid, disc);
    }

    private static LootDropMotion.Splash AddSplash(RectTransform sea)
    {
        Image wake = sea.AddImage("Wake", Pictures.Find("Gauntlet/Wake")).Sized(WakeSize.X, WakeSize.Y);
        Image spray = sea.AddImage("Spray", Pictures.Find("Gauntlet/Spray")).Sized(SpraySize.X, SpraySize.Y);
        spray.RectTransform.Pivot = Anchor.Bottom;
        return new LootDropMotion.Splash(spray, wake);
    }

    /// <summary>A warm flash as a crate comes aboard.</summary>
    private static Animator AddPickupCue(Canvas canvas)
    {
        const string Flash = "Flash";
        Image light = canvas.AddImage("TreasurePickup").Tinted(Colour.Clear).Stretch();
        Animator cue = light.SceneObject.AddComponent(new Animator(
            new AnimationClip("Dark", FlashTimeInS, _ => light.IsEnabled = false),
            new AnimationClip(Flash, FlashTimeInS, time =>
            {
                light.IsEnabled = time < 1;
                light.Colour = Theme.Window.WithAlpha(0.6f * MathF.Sin(MathF.PI * Easing.Out.Apply(time)));
            }))
        {
            IsUnscaled = true,
        });
        cue.AddTrigger(GauntletLootFlow.PickupTrigger, Flash);
        return cue;
    }
}
