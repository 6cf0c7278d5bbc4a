using Engine;

namespace Nimbril;

/// <summary>A person of the story. Unlike a chest, it broadcasts no event when a state has ended; only the callback is called.</summary>
public sealed class AnimationCharacterDB : PlayAnimationDB;

/// <summary>Marks the object of such a person.</summary>
public sealed class ICharacterDB : Component;
