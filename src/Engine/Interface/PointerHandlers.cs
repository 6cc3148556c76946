namespace Engine.Interface;

// What a component implements to take part in pointer events. Each kind goes to the nearest object, from the one below
// the pointer upwards, that has a live component for it.

public interface IPointerDown { void OnPointerDown(PointerEvent pointer); }

/// <summary>Comes to the object that was pressed, wherever the pointer is by then.</summary>
public interface IPointerUp { void OnPointerUp(PointerEvent pointer); }

/// <summary>Comes when the pointer is released over the object that was pressed.</summary>
public interface IPointerClick { void OnPointerClick(PointerEvent pointer); }

/// <summary>Comes to the object below the pointer and to all above it in the tree.</summary>
public interface IPointerEnter { void OnPointerEnter(PointerEvent pointer); }
public interface IPointerExit { void OnPointerExit(PointerEvent pointer); }

/// <summary>Comes to the object that would be dragged as soon as the button is down.</summary>
public interface IBeforeDrag { void OnBeforeDrag(PointerEvent pointer); }
public interface IBeginDrag { void OnBeginDrag(PointerEvent pointer); }

/// <summary>Makes an object one that can be dragged.</summary>
public interface IDrag { void OnDrag(PointerEvent pointer); }
public interface IEndDrag { void OnEndDrag(PointerEvent pointer); }

public interface IScroll { void OnScroll(PointerEvent pointer); }
