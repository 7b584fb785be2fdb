/*
 * Supplies the physics tests with objects placed in the active scene, steps of fixed length and a
 * component that notes its contacts.
 */
using System.Numerics;
using Ironwake.Engine.Physics;

namespace Ironwake.Engine.Tests.Physics;

/// <summary>A host with short ways to put shapes into its scene and to run single steps.</summary>
public abstract class PhysicsFixture : HostFixture
{
    protected SceneObject Place(string name, Vector2 position, params SceneComponent[] components)
    {
        SceneObject placed = new(name);
        placed.Transform.Position2D = position;
        foreach (SceneComponent component in components)
            placed.AddComponent(component);
        // Joins the scene last, when position and components are set, so no shape is ever in it at
        // a wrong place.
        Host.Scenes.Active.Add(placed);
        return placed;
    }

    protected void Step() => Host.Physics.Step(Clock.DefaultStepLength);

    /// <summary>Writes down contacts as "+name" and "-name".</summary>
    protected sealed class Detector : SceneComponent
    {
        public List<string> Contacts { get; } = [];

        public Action<Shape>? OnEnter { get; init; }

        /// <summary>
        /// Empties the list, so the next call gives only newer contacts; with none the result is an
        /// empty string.
        /// </summary>
        public string TakeContacts()
        {
            string contacts = string.Join(' ', Contacts);
            Contacts.Clear();
            return contacts;
        }

        protected internal override void OnContactEnter(Shape other)
        {
            // Noted before the callback, which may switch a shape off and so cause the exit at
            // once.
            Contacts.Add($"+{other.SceneObject.Name}");
            OnEnter?.Invoke(other);
        }

        protected internal override void OnContactExit(Shape other) => Contacts.Add($"-{other.SceneObject.Name}");
    }
}
