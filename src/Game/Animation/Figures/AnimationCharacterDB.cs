using Engine;

namespace Nimbril;

/// <summary>A person of the story; unlike a chest, it tells nobody but its caller when a state has ended.</summary>
public sealed class AnimationCharacterDB : PlayAnimationDB;

/// <summary>Marks the object of such a person.</summary>
public sealed class ICharacterDB : Component;
