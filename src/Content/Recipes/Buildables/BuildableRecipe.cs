using System.Numerics;
using Ironwake.Buildables;
using Ironwake.Buildables.Buildings;
using Ironwake.Buildables.Units;
using Ironwake.Content.Recipes.Effects;
using Ironwake.Content.Recipes.Weapons;
using Ironwake.Engine;
using Ironwake.Engine.Animation;
using Ironwake.Engine.Drawing;
using Ironwake.Engine.Physics;
using Ironwake.UI;
using Ironwake.Utils;
using Ironwake.Utils.PlatformAbstractions.Audio;

namespace Ironwake.Content.Recipes.Buildables;

/// <summary>Builds what all buildings and units have around the component that their family gives.</summary>
public static class BuildableRecipe
{
    private const float HealthBarGapInM = 0.22f;
    private const float HealthBarShareOfWidth = 0.7f;
    private const float LeastHealthBarWidthInM = 0.9f;

    public static BuildableTree Build(string name, BuildingRow row, Building building)
    {
        BuildableTree tree = BuildTree(name, row, building, SortingLayers.BUILDINGS);
        tree.Wrapper.AddComponent(new BuildingWrapper());
        if (building.Category == BuildingCategory.Offence)
            tree.Body.Tag = StageObjectTags.OFFENSIVE;
        tree.Body.AddChild("PuzzleRootPoint", row.Foot);
        tree.Body.AddBuildingSmoke(FindSmokePlace(row));
        building.PlacementSound = new AudioClipWrapper(Sounds.Find(row.PlacementSound));
        return tree;
    }

    public static BuildableTree Build(string name, UnitRow row, Unit unit)
    {
        BuildableTree tree = BuildTree(name, row, unit, SortingLayers.UNITS);
        tree.Wrapper.AddComponent(new UnitWrapper());
        tree.Body.AddComponent(new Body { IsKinematic = true, GravityScale = 0 });
        if (unit.Category == UnitCategory.Aircraft)
            tree.Body.AddAircraftSmoke(FindSmokePlace(row));
        else
            tree.Body.AddShipSmoke(FindSmokePlace(row));

        if (row.EngineSound is { } engineSound)
            unit.EngineSound = tree.Body.AddChild("EngineAudioSource").AddSound(engineSound);
        return tree;
    }

    private static BuildableTree BuildTree<TArgs>(string name, BuildableRow row, Buildable<TArgs> buildable, int sortingLayer)
        where TArgs : BuildableActivationArgs
    {
        SceneObject wrapper = new(name);
        SceneObject body = wrapper.AddChild("Body");
        body.AddComponent(buildable);
        body.AddComponent(new ClickHandlerWrapper());
        body.AddProgress(row.ConstructionSilhouette, sortingLayer);

        SceneObject looks = body.AddChild("Base");
        SpriteRenderer picture = looks.AddChild("Picture", row.PictureCentre).AddSilhouette(row.Picture, sortingLayer);
        foreach (PartRow part in row.Parts)
            AddPart(looks, row, part, sortingLayer);
        looks.AddLights(row.Lights, row.Foot, sortingLayer);

        buildable.AddAdditionalRenderer(looks);
        buildable.UiFriendlySprite = row.Silhouette;
        buildable.SizeShapes = AddShapes(body, row);
        buildable.DeathSound = row.DeathSound is { } deathSound ? Sounds.Find(deathSound) : null;
        HealthBarController healthBar = wrapper.AddHealthBar(
            new Vector2(0, row.Silhouette.Area.Max.Y + HealthBarGapInM),
            MathF.Max(LeastHealthBarWidthInM, picture.Sprite!.Size.X * HealthBarShareOfWidth));
        wrapper.AddComponent(new SideMarkings(buildable, healthBar.SceneObject.GetComponentsInChildren<FillImage>()[0]));

        return new BuildableTree(
            wrapper, body, looks, picture, [.. row.Weapons.Select(weapon => body.AddWeapon(weapon, row.Foot, sortingLayer))]);
    }

    private static Shape[] AddShapes(SceneObject body, BuildableRow row)
    {
        if (row.Boxes.Count == 0)
            return [body.AddComponent(new BoxShape(Pictures.Find(row.Picture).Size, row.PictureCentre))];

        return [.. row.Boxes.Select(row.FindArea).Select(area => body.AddComponent(new BoxShape(area.Size, area.Centre)))];
    }

    private static void AddPart(SceneObject looks, BuildableRow row, PartRow part, int sortingLayer)
    {
        Vector2 place = row.FindPlace(part.XInM, part.YInM);
        Vector2 sway = new(part.SwayXInM, part.SwayYInM);
        SceneObject piece = looks.AddChild(part.Name, place);
        piece.AddSilhouette(part.Picture, sortingLayer);
        if (part.SweepInS > 0)
            Loop(part.SweepInS, turn => piece.Transform.LocalScale = new Vector3(MathF.Cos(turn * MathF.Tau), 1, 1));
        else if (part.SpinInS > 0)
            Loop(part.SpinInS, turn => piece.Transform.LocalRotation = new Rotation(turn * -360));
        else if (part.SwayInS > 0)
            Loop(part.SwayInS, turn => piece.Transform.LocalPosition = new Vector3(place + MathF.Sin(turn * MathF.Tau) * sway, 0));

        void Loop(float seconds, Action<float> pose) => piece.AddComponent(new Ornament(seconds, pose));
    }

    private static Vector2 FindSmokePlace(BuildableRow row) =>
        row.FindPlace(0, row.SmokeYInM ?? Pictures.Find(row.Picture).Size.Y / 2);
}
